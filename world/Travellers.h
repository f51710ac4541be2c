// Players whom nobody plays. They go their rounds on the maps, some of them with a pet or on a mount, so that
// somebody who plays alone meets others.
#pragma once

#include "world/Scene.h"

namespace world {

class Travellers : public platform::Object {
public:
    Travellers(GameServer& server, Scene& scene) : server_(server), scene_(scene) {}
    void construct() override;

private:
    struct Leg {
        uint32_t dir;
        int32_t cells;
        bool jump = false; // at one go
    };
    struct Traveller {
        Ref<Player> player;
        std::vector<Leg> round; // ends where it begins
        size_t leg = 0;
        int32_t gone = 0; // cells of the leg
    };

    void set(Traveller traveller, Place place);
    void go(size_t index);
    void chatter();

    GameServer& server_;
    Scene& scene_;
    std::vector<Traveller> travellers_;
    size_t said_ = 0;
};

} // namespace world

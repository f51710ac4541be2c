// A walk through the sample maps that needs no server: the hero goes where one taps, jumps where one swipes,
// fights what lives there and passes the gates. It has the least of rules; the scene's controller has the
// game's own.
#pragma once

#include "engine/Role.h"
#include "framework/Observer.h"
#include "platform/animation/IAnimatable.h"

namespace engine {
struct StagePress;
}

namespace app {

class Walkabout final : public framework::Observer, public platform::IAnimatable {
public:
    Walkabout();
    framework::EventList localEvents() override;
    void construct() override;

    // Leaves the map for another one.
    void enter(int map);
    // Puts the figures in front of each other as they stand.
    void advanceTime(double seconds) override;

private:
    class Hero;
    ~Walkabout() override;

    engine::Cell entrance() const;
    void arrive();
    void addGates();
    template <class Figure>
    void add(int id, const std::string& name, int skin, engine::Cell place);
    void onGround(const engine::StagePress& press, bool jump);
    void onRole(const platform::Ref<platform::Container>& object);
    void onStep();
    void strike();

    int map_ = 0, from_ = 0;
    platform::Ref<Hero> hero_;
    platform::Weak<engine::Role> target_;
    platform::TimerUtils sorting_{12};
};

} // namespace app

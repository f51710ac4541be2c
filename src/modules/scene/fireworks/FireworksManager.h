// Fireworks over the main city and at weddings: for some seconds bursts light up all over the screen, and the
// grandest show has a border of them. They are never seen behind a window.
//
//     FireworksManager::getInstance().play(FireworksType::ADVANCE, 10);
#pragma once

#include "platform/core/Clock.h"
#include "widgets/Effects.h"

namespace modules::scene {

struct FireworksType {
    enum : uint32_t { NORMAL = 1, MIDDLE = 2, ADVANCE = 3 };

    // How many bursts a show lights each second, from the first number to the second, and how many may burn.
    struct Show {
        int cap;
        int ordinary[2], edge[2];
    };
    static const Show& show(uint32_t kind, bool largeUi); // of a kind that there is
};

// Burns down once, after a while.
class FireworkEffect final : public widgets::BaseEffect {
public:
    using BaseEffect::BaseEffect;
    uint32_t delay = 0; // milliseconds
    void play();

private:
    platform::Clock::Timer start_ = 0;
};

class FireworksManager final : public platform::Object {
public:
    static FireworksManager& getInstance();

    // Where the border burns: a container above the main screen.
    void init(platform::Container* parent);

    // Nothing happens on other maps. A new show takes the place of the last one.
    void play(uint32_t kind = FireworksType::NORMAL, uint32_t seconds = 10);
    void stop();           // what is lit burns down
    void removeAll();      // at once
    void testShowEffect(); // a window has opened or closed, or the player's setting has changed
    bool hideable() const; // they are to be seen
    void timeUpdate();     // each second

    const std::vector<platform::Ref<FireworkEffect>>& bursts() const { return bursts_; }

private:
    void launch(bool onEdge);

    platform::Ref<platform::Container> theater_, showy_; // for ordinary ones and for the border
    std::vector<platform::Ref<FireworkEffect>> bursts_;
    uint32_t kind_ = 0, length_ = 0, seconds_ = 0; // no show: kind 0
};

} // namespace modules::scene

// What the scene asks of other features. Each of them fills in its answer when it is registered; as long as
// there is none, the one given here holds.
#pragma once

#include <cstdint>
#include <functional>

namespace modules::scene {

struct Neighbours {
    Neighbours() = delete;
    template <class Call>
    using Slot = std::function<Call>;

    // Whether the hero can use one of his skills now.
    inline static Slot<bool(int32_t skillId)> mayCast = [](int32_t) { return false; };

    // The main screen shows that the hero fights by himself.
    inline static Slot<void(bool on)> showAutoPlay = [](bool) {};
    // The hero is about to speak to an NPC: the last dialog is forgotten.
    inline static Slot<void(int32_t npcId)> beforeTalk = [](int32_t) {};

    // Shows over an NPC what he has for the hero.
    inline static Slot<void(int32_t npcId)> setNpcTaskStatus = [](int32_t) {};
    // The hero's escort cart came into view (2) or left it (1), for the tutorial.
    inline static Slot<void(int32_t param)> guideCar = [](int32_t) {};

    // The hero is back after a lost connection.
    inline static Slot<void()> reconnected = [] {};
    // The first map is there: what is new may be announced.
    inline static Slot<void()> showUpdateTip = [] {};
};

} // namespace modules::scene

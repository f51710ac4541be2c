// What the scene asks of other features. Each of them fills in its answer when it is registered; as long as
// there is none, the one given here holds.
#pragma once

#include <cstdint>
#include <functional>
#include <string_view>

namespace modules::scene {

struct Neighbours {
    Neighbours() = delete;
    using Text = std::string_view;
    template <class Call>
    using Slot = std::function<Call>;

    // Order of a player's ascension, 0 before the first.
    inline static Slot<int32_t(int32_t playerId)> flyOrder = [](int32_t) { return 0; };
    inline static Slot<void(int32_t playerId)> forgetFly = [](int32_t) {}; // he is out of sight

    // The hero's pets: the one that is with him, the look of each (0: not his), and the picture that a change
    // card gives to a pet (0: no such card).
    inline static Slot<int32_t()> curPet = [] { return 0; };
    inline static Slot<int32_t(int32_t petId)> petLook = [](int32_t) { return 0; };
    inline static Slot<int32_t(int32_t card)> changeCard = [](int32_t) { return 0; };

    // Whether an activity is under way.
    inline static Slot<bool(int32_t activity)> isActivitying = [](int32_t) { return false; };

    // The hero's team, or one that has invited him.
    inline static Slot<bool(int32_t playerId)> isInTeam = [](int32_t) { return false; };
    inline static Slot<void(int32_t playerId, Text field, int32_t value)> updateTeam = [](int32_t, Text,
                                                                                          int32_t) {};

    // Whether the hero can use a skill of his now, and whether he can take nothing more along.
    inline static Slot<bool(int32_t skillId)> mayCast = [](int32_t) { return false; };
    inline static Slot<bool()> isBagFull = [] { return false; };

    // The main screen shows that the hero fights by himself, and what somebody has left.
    inline static Slot<void(bool on)> showAutoPlay = [](bool) {};
    inline static Slot<void(int32_t id)> updatePlayerInfo = [](int32_t) {};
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

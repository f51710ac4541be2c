// The hero fights by himself: looks for monsters, picks up what they drop, uses his skills. How, the player
// has settled in stores::AutoPlayCustomObj.
#pragma once

#include "engine/Vector2.h"
#include "platform/core/Signal.h"

#include <optional>

namespace modules::scene {

struct AutoPlay {
    AutoPlay() = delete;

    inline static bool isAuto = false;
    inline static std::optional<engine::Cell> autoSrcPoint; // where he began
    inline static bool isPreAutoState = false;              // it was on when he died
    inline static bool isReconnectioned = false;            // goes on after the next change of maps

    inline static platform::Signal<bool> changed; // he has begun (true) or ended

    static void start();
    static void stop();

    static void beAttack(int32_t attackerId); // he strikes back
    static void targetDeath(int32_t id);      // he has killed somebody, and looks for the next one

    // Tells the store of roles how to search for targets.
    static void initilize();
};

} // namespace modules::scene

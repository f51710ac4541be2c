// The hero fights by himself: looks for monsters, picks up what they drop, uses his skills.
#pragma once

#include "engine/Vector2.h"

#include <optional>

namespace modules::scene {

struct AutoPlay {
    AutoPlay() = delete;

    inline static bool isAuto = false;
    inline static std::optional<engine::Cell> autoSrcPoint; // where he began
    inline static bool isPreAutoState = false;              // it was on when he died
    inline static bool isReconnectioned = false;            // goes on after the next change of maps

    static void start();
    static void stop();
};

} // namespace modules::scene

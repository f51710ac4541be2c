// The arc of a jump.
#pragma once

#include "engine/Vector2.h"

namespace engine {

struct Bessel {
    Bessel() = delete;
    static constexpr uint32_t DEPTH = 300; // pixels that pull the arc up
    static constexpr int LENGTH = 8;       // points of an arc

    // The points of a jump in whole pixels, from the start to the end.
    static std::vector<Cell> getBessel(platform::Point from, platform::Point to, uint32_t height = DEPTH);
};

} // namespace engine

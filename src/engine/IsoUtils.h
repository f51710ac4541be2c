// Between the cells of a map and its pixels. A cell is a diamond; one step in x goes right and down, one in y
// right and up. The origin is the cell whose centre lies on pixel 0, 0.
#pragma once

#include "platform/display/Geometry.h"

namespace engine {

struct IsoUtils {
    IsoUtils() = delete;
    static platform::Point isoToScreen(platform::Point cell, platform::Point origin); // the cell's centre
    static platform::Point screenToIso(platform::Point pixel, platform::Point origin);
};

} // namespace engine

// Buildings of an old eastern town, seen as the maps are.
#pragma once

#include "art/Canvas.h"

namespace art {

struct Building {
    Canvas picture;
    double footX = 0, footY = 0; // the middle of its ground
};

Building drawBuilding(const std::string& name); // "hall", "pavilion", "lantern"

} // namespace art

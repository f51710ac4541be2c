// Landscapes for the screens that come before the world: mountains in the mist, a temple, a dragon.
#pragma once

#include "art/Canvas.h"

#include <string>

namespace art {

// Where the temple and the dragon are, in parts of the picture's width and height.
struct Landmarks {
    double templeX, dragonX, dragonY;
};

// The hour is "dusk", "dawn" or "night".
Canvas paintScenery(const std::string& hour, const Landmarks& landmarks, int width, int height);

} // namespace art

// Landscapes for the screens that come before the world: mountains in the mist, a temple, a dragon.
#pragma once

#include "art/Canvas.h"

#include <string>

namespace art {

// "dusk", "dawn" or "night".
Canvas paintScenery(const std::string& hour, int width, int height);

// The known world on old paper.
Canvas paintWorldMap(int width, int height);

} // namespace art

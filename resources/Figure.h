// Somebody who is put together from animations of the package flare-game, one for each thing that he wears.
#pragma once

#include "art/Flare.h"

namespace art {

// The package's directions of ours.
constexpr int down = 6, right = 4, up = 2, downRight = 5, upRight = 3;

struct Figure {
    // Layers as figures.txt names them. A frame is as wide and high as the room.
    Figure(const std::vector<std::string>& layers, double scale, int room);

    Canvas frame(const std::string& action, int frame, int direction, bool shadow) const;

    std::vector<Animation> layers;
    Canvas thing; // of a figure that never moves
    double scale;
    int room;
    double x, y; // of the feet in a frame
    uint32_t dye = 0;
};

} // namespace art

// Cut-scenes, for the features that start them.
#pragma once

#include "world/World.h"

namespace world {

// `ended` runs when the client reports the plot's end, also after a skip. Plot 10111 reports none.
void playPlot(Player& player, int32_t plot, World::Handler ended = {});

} // namespace world

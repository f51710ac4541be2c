// What the money tree has waiting, for the main screen's badges.
#pragma once

#include "world/Feature.h"

namespace world {

int32_t shakesLeft(Player& player);

} // namespace world

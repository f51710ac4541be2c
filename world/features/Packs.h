// What other features need to know of the health pack and the mana pack.
#pragma once

#include "world/Player.h"

namespace world {

// The most health and the most mana that one use restores.
std::pair<int32_t, int32_t> packPortions(const Player& player);

} // namespace world

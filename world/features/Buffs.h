// Buffs that other features put on players.
#pragma once

#include "world/Player.h"

namespace world {

inline constexpr uint32_t DOUBLE_EXP = 20005, NO_TALK = 24010;

bool hasBuff(Player& player, uint32_t id);
// 0 seconds take it away.
void giveBuff(Player& player, uint32_t id, int32_t seconds);

} // namespace world

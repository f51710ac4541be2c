// The rules for drinking from the health pack and the mana pack, the two refillable stores that stand in for
// potions.
#pragma once

#include <cstdint>

namespace modules::skill::EatFilterLogic {

inline constexpr uint32_t CD_TIME = 6000; // milliseconds between two uses of a pack

// One attempt to use a pack. Without `showHint` only an empty pack is reported.
void filterUseHp(bool showHint = false);
void filterUseMp(bool showHint = false);
// If this item of the bag is a pack, attempts to use it and returns true.
bool filter(int32_t itemId);

// What one use restores at the hero's level.
int32_t getHpEveryTime();
int32_t getMpEvetyTime();

} // namespace modules::skill::EatFilterLogic

// The growth wash, which rolls the four growth values of the hero's pet anew.
#pragma once

#include "config/RoleRecords.h"

#include <array>

namespace modules::pet::PetWashLogic {

inline constexpr int32_t MAX_GROWTH = 1200, MULTITIME = 10;

struct Growth {
    int32_t value = 0;
    int32_t cardBonus = 0;
    int32_t attribute = 0; // what it gives the hero
};
// Life, mana, attack and defence.
std::array<Growth, 4> growthOf(const config::PetVo& pet);

int64_t getWashCash(int32_t times);
int64_t getWashCoins(int32_t times);

// Asks the server to wash the current pet, or shows why not.
void wash(int32_t times, bool withCash);

} // namespace modules::pet::PetWashLogic

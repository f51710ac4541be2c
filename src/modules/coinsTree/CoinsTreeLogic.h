// What shaking the money tree costs and gives. The prices are paid as widgets::Price::giftThenIngots.
#pragma once

#include <cstdint>

namespace modules::coinsTree::CoinsTreeLogic {

// The next shake, and the next ten: coins given, and ingots asked.
int64_t getCoinsAmount();
int64_t getCoinsOnceAmount();
int64_t needCash();
int64_t onceNeedCash();

// What the next fruit gives.
int64_t getFruitCoins();
int64_t getFruitExp();

// How often the hero's VIP level still lets him shake today.
int32_t shakesLeft();

// The stage of growth, from 1, which selects a tree's picture and effects.
inline constexpr int32_t STAGES = 5;
int32_t stageOf(int32_t level);

} // namespace modules::coinsTree::CoinsTreeLogic

/*
 * Derives the money tree's prices, gifts and limits from the counters in CoinsTreeData at each
 * call, so results change as soon as new counts are stored.
 */
#include "modules/coinsTree/CoinsTreeLogic.h"

#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "modules/coinsTree/CoinsTreeData.h"
#include "modules/vip/VipLogic.h"

namespace modules::coinsTree::CoinsTreeLogic {

namespace {

int64_t shakes() {
    return coinsTreeData().getCoinsAmount;
}

// The first shake costs 2, the tenth 20, and later ones stay at 20.
int64_t priceAfter(int64_t shakesDone) {
    constexpr int64_t step = 2, highest = 20;
    return std::min(step * (shakesDone + 1), highest);
}

int64_t nextFruit() {
    return int64_t(coinsTreeData().fruitLevel) + 1;
}

} // namespace

int64_t getCoinsAmount() {
    return 20'000 + 1'000 * (coinsTreeData().level + shakes());
}

int64_t getCoinsOnceAmount() {
    return 250'000 + 10'000 * (coinsTreeData().level + shakes());
}

int64_t needCash() {
    return priceAfter(shakes());
}

// Summed shake by shake because the cap can fall within the ten: 110 from no shakes, 180 after
// five.
int64_t onceNeedCash() {
    int64_t sum = 0;
    for (int64_t shake = 0; shake < 10; ++shake) sum += priceAfter(shakes() + shake);
    return sum;
}

int64_t getFruitCoins() {
    return 50'000 + 22'000 * nextFruit();
}

int64_t getFruitExp() {
    return 50'000 + 28'000 * nextFruit();
}

int32_t shakesLeft() {
    // A VIP level without a row allows no shakes.
    const auto* const row = config::VipConfig::getVipStaticVo(vip::VipLogic::vip());
    return int32_t(std::max<int64_t>(0, (row ? row->wavemoneytimes : 0) - shakes()));
}

// Levels up to 15 give stage 1, level 16 gives 2, and 61 or more give 5.
int32_t stageOf(int32_t level) {
    constexpr int32_t levelsPerStage = 15;
    return std::min((std::max(level, 1) - 1) / levelsPerStage + 1, STAGES);
}

} // namespace modules::coinsTree::CoinsTreeLogic

/*
 * Works out what training a mount costs and yields, and how long the wait still lasts. Everything
 * starts from a TrainMode: it decides the currency and, through repeats(), whether one or fifty
 * trainings are counted. Nothing here keeps state or sends a request.
 */
#include "modules/mount/MountFormulaLogic.h"

#include "config/CommonData.h"
#include "config/RoleRecords.h"
#include "config/StaticLookups.h"
#include "modules/vip/VipLogic.h"
#include "stores/Queries.h"

namespace modules::mount::MountFormulaLogic {

using config::LevelExpConfig;
using widgets::Price;

static int32_t repeats(TrainMode mode) {
    return mode == TrainMode::fiftyCoins || mode == TrainMode::fiftyIngots ? 50 : 1;
}

TrainMode modeOf(bool fiftyFold, bool withIngots) {
    if (fiftyFold) return withIngots ? TrainMode::fiftyIngots : TrainMode::fiftyCoins;
    return withIngots ? TrainMode::ingots : TrainMode::coins;
}

bool isPaidInCoins(TrainMode mode) {
    return mode == TrainMode::coins || mode == TrainMode::fiftyCoins;
}

Price cost(TrainMode mode) {
    constexpr int64_t coins = 50'000, ingots = 10;
    // Fifty trainings cost fifty times one: 50,000 coins become 2,500,000, and 10 ingots become
    // 500.
    return (isPaidInCoins(mode) ? Price::coins(coins) : Price::giftThenIngots(ingots)).times(repeats(mode));
}

bool canPay(TrainMode mode) {
    constexpr int32_t trainingPill = 610002;
    return cost(mode).affordable() || (repeats(mode) == 1 && stores::countInBag(trainingPill) > 0);
}

int64_t experience(TrainMode mode, int32_t level) {
    // At level 10 the base is 100 + 1,200 + 300 = 1,600, so fifty coin trainings give 80,000.
    const double base = double(level) * level + 120.0 * level + 300;
    return int64_t(base * (isPaidInCoins(mode) ? 1 : 1.1) * repeats(mode));
}

int32_t cooldownLeft(const config::PetVo& mount) {
    if (std::cmp_greater_equal(vip::VipLogic::vip(),
                               config::VipConfig::getNoneCdVipLevel("moneyupcarlevnocd")))
        return 0;
    // trainTime is in seconds and systemDate in milliseconds; a time already past gives 0, and
    // 1,999 ms left count as 1 second.
    return int32_t(std::max<int64_t>(int64_t{mount.trainTime} * 1000 - config::CommonData::systemDate, 0) /
                   1000);
}

Price getClearTimeCost(int32_t seconds) {
    return Price::toSkipWait(seconds);
}

bool isFullyTrained(const config::PetVo& mount) {
    const int32_t top = LevelExpConfig::getMountMaxLevel();
    return mount.level >= top && std::cmp_equal(mount.exp, LevelExpConfig::getMountLevelExp(top));
}

} // namespace modules::mount::MountFormulaLogic

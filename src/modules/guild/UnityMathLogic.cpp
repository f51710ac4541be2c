/*
 * Computes limits, costs and cart health from levels, without changing or sending anything.
 * levelField maps a building to its field in the guild's record, and the other building formulas
 * read the level through it or from the record directly. The upgrade cost of the storage builds on
 * its capacity, so a change to the curve alters both.
 */
#include "modules/guild/UnityMathLogic.h"

#include "config/StaticLookups.h"
#include "stores/Hero.h"
#include "stores/UnityCustonRoles.h"

#include <cmath>

namespace modules::guild::UnityMathLogic {

// Returns a pointer to the member, so callers can use the same mapping for reading and for
// writing. The array must keep the order of Building, whose value is the index.
uint32_t net::GetUnityInfoReceiveVo::*levelField(Building building) {
    using Guild = net::GetUnityInfoReceiveVo;
    return std::array{&Guild::buildBaseLevel, &Guild::buildBookstoreLevel, &Guild::buildShopLevel,
                      &Guild::buildStorageLevel}[size_t(building)];
}

uint32_t levelOf(const net::GetUnityInfoReceiveVo& guild, Building building) {
    return guild.*levelField(building);
}

int64_t getStoreGoodMax(const net::GetUnityInfoReceiveVo& guild) {
    constexpr int64_t step = 10'000;
    const double level = guild.buildStorageLevel;
    const double curve =
        -12.61 * std::pow(level, 4) + 513 * std::pow(level, 3) - 5338 * level * level + 27927 * level - 14000;
    // Rounds to the nearest 10000. Level 10 gives 118370 and so 120000; level 0 gives -14000, and
    // a curve that is not positive counts as no capacity.
    return curve > 0 ? int64_t(std::floor(curve / step + 0.5)) * step : 0;
}

int64_t getUpLevelNeedNum(const net::GetUnityInfoReceiveVo& guild, Building building) {
    constexpr uint32_t safeShift = 32; // the level comes from the server
    const uint32_t level = levelOf(guild, building);
    switch (building) {
    case Building::hall:
        return level * int64_t(2000);
    case Building::library:
        return config::LevelExpConfig::getUnityLevelUp(int32_t(level % 1000));
    case Building::store:
        // The cost doubles with each level: 20000 at level 1, 80000 at level 3. The cap keeps the
        // shift within the 64 bits, as a larger one would be undefined.
        return int64_t(10'000) << std::min(level, safeShift);
    case Building::storage:
        // A fifth of the present capacity: at level 10 that is 120000 / 5 = 24000.
        return getStoreGoodMax(guild) / 5;
    }
    return 0;
}

uint32_t getPrivateCarMaxBlood(int32_t heroLevel, int32_t colour) {
    constexpr std::array factors = {0.0, 0.8, 1.0, 1.2, 1.4, 1.6};
    constexpr int32_t firstLevel = 20, healthPerLevel = 400;
    // The colour is an index into the factors, so it is checked before use; bad values give 0.
    if (heroLevel < firstLevel || colour < 0 || colour >= std::ssize(factors)) return 0;
    // Only levels above 20 add health: level 50 with colour 2 gives 30 * 400 * 1.0 = 12000. At
    // level 20, or with colour 0, the result is 0.
    return uint32_t(double(heroLevel - firstLevel) * healthPerLevel * factors[size_t(colour)]);
}

uint32_t getUnityCarMaxBlood(uint32_t guildLevel) {
    return guildLevel * 200'000 + 2'000'000;
}

uint32_t getCurTypeCarMaxBlood() {
    constexpr size_t colour = 0, kind = 6; // parameters of the reward record
    constexpr int32_t personal = 1;
    const auto& store = stores::CustomPools::unityCustomRoles();
    if (!store.unityCarAwardVo || !store.unityInfo || !stores::hero()) return 0;
    const auto& params = store.unityCarAwardVo->params;
    // The reward record tells which kind of cart it is: a personal one depends on the hero's level
    // and its colour, the other only on the guild's level.
    return params[kind] == personal ? getPrivateCarMaxBlood(int32_t(stores::hero()->level), params[colour])
                                    : getUnityCarMaxBlood(store.unityInfo->unityLevel);
}

} // namespace modules::guild::UnityMathLogic

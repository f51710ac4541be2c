/*
 * Hands out the world boss store, and combines the hiding of single icons with the restriction on
 * top-ups.
 */
#include "stores/ActivityData.h"

#include "config/GameConfig.h"

namespace stores {

WorldBossData& CustomPools::worldBossData() {
    return theStore<WorldBossData>();
}

bool ActivityData::isShown(Icon icon) const {
    // Relies on the selling icons staying adjacent in the enum.
    const bool sells = icon >= ACTIVITY_RECHAWARD_FIRST && icon <= ACTIVITY_VIPICON_INDEX;
    return !hidden_.contains(icon) && (!sells || config::GameConfig::isUnlimitedIp);
}

} // namespace stores

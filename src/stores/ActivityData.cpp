#include "stores/ActivityData.h"

#include "config/GameConfig.h"

namespace stores {

WorldBossData& CustomPools::worldBossData() {
    return theStore<WorldBossData>();
}

bool ActivityData::isShown(Icon icon) const {
    const bool sells = icon >= ACTIVITY_RECHAWARD_FIRST && icon <= ACTIVITY_VIPICON_INDEX;
    return !hidden_.contains(icon) && (!sells || config::GameConfig::isUnlimitedIp);
}

std::vector<ActivityData::Icon> ActivityData::shownIcons() const {
    std::vector<Icon> icons;
    for (int32_t icon = 0; icon < ICON_COUNT; ++icon)
        if (isShown(Icon(icon))) icons.push_back(Icon(icon));
    return icons;
}

} // namespace stores

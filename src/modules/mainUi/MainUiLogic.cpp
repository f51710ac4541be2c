/*
 * Answers two questions of the main screen from the arguments alone; where several refusals apply,
 * the first test decides the text.
 */
#include "modules/mainUi/MainUiLogic.h"

#include "config/GameConfig.h"

namespace modules::mainUi {

using config::PKModel;

std::string_view MainUiLogic::pkRefusal(int32_t mode, const PkSituation& situation) {
    const bool needsGuild = mode == PKModel::UNITY || mode == PKModel::CAMP;
    if (situation.escorting) return "运镖时不能切换PK模式";
    if (situation.fighting) return "战斗状态不能切换PK模式";
    if (!needsGuild && situation.inCityWar) return "城战中不可切换自由与和平";
    if (needsGuild && !situation.hasGuild) return "未加入帮派";
    if (mode != PKModel::UNITY && situation.inLeague) return "联赛活动中不能切换模式";
    return {};
}

int64_t MainUiLogic::reservePercent(int64_t reserve, int64_t maximum) {
    // Adding maximum - 1 rounds up, so 1 of 1000 gives 1099 / 1000 = 1, and a small rest does not
    // read as empty.
    return maximum > 0 ? (reserve * 100 + maximum - 1) / maximum : 0;
}

} // namespace modules::mainUi

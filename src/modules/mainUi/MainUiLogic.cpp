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

MentorChoice MainUiLogic::mentorChoice(int32_t heroLevel, int32_t playerLevel) {
    constexpr int32_t discipleLevel = 20, askAsMaster = 1211, takeAsDisciple = 1214;
    if (playerLevel < discipleLevel) return {.refusal = "该玩家等级未达到20级，不可收为徒弟"};
    if (playerLevel < MASTER_LEVEL) return {.request = takeAsDisciple};
    if (heroLevel >= discipleLevel && heroLevel < MASTER_LEVEL) return {.request = askAsMaster};
    return {.refusal = "等级达到20级，并且未达到70级的玩家才能拜师"};
}

int64_t MainUiLogic::reservePercent(int64_t reserve, int64_t maximum) {
    return maximum > 0 ? (reserve * 100 + maximum - 1) / maximum : 0;
}

} // namespace modules::mainUi

/*
 * Answers the questions of the revive window from the death record, the current scene and the
 * hero's belongings. The functions keep no state and change nothing, so results can differ between
 * two calls as the bag, the money or the scene changes.
 */
#include "modules/playerRelife/RelifeMath.h"

#include "config/RoleRecords.h"
#include "modules/clique/CliqueLogic.h"
#include "modules/guild/UnityLogic.h"
#include "modules/map/CurrentMapLogic.h"
#include "modules/scene/SceneLogic.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/Queries.h"
#include "widgets/Price.h"

namespace modules::playerRelife::RelifeMath {

using scene::SceneLogic;
using stores::CustomPools;

namespace {

// Appends the suffix only to a clique boss whose name lacks it, so it never appears twice. A
// killer not found in the pool keeps the plain name from the record.
std::string monsterName(const config::DeadVo& death) {
    constexpr std::string_view suffix = "的邪影";
    const auto* const killer = CustomPools::customRoles().getObject(int32_t(death.idKiller));
    const bool isCliqueBoss = killer && clique::CliqueLogic::isCliqueBoss(killer->type);
    const std::string& name = death.szKillerName;
    return isCliqueBoss && !name.ends_with(suffix) ? name + std::string(suffix) : name;
}

} // namespace

std::string getKiller(const config::DeadVo* death) {
    // Without a record the type counts as 0, which ends in the default branch and an empty name.
    switch (death ? death->sDeadType : 0) {
    case 1:
    case 2:
    case 6:
    case 7:
        return death->szKillerName;
    case 3:
        return monsterName(*death);
    case 5:
        return "雷电";
    case 8:
        return "系统";
    default:
        return "";
    }
}

// The first matching scene wins, and the map in the record counts only outside all of them. A
// missing record then yields the general name.
std::string getRelifeAddress(const config::DeadVo* death) {
    if (SceneLogic::isInClique()) return "邪影复活点";
    if (SceneLogic::isInWarScene()) return "战场复活点";
    if (SceneLogic::isInFbScene() || SceneLogic::isFbCityWar()) return "副本复活点";
    if (SceneLogic::isCityWarScene()) return "城战复活点";
    return death ? map::CurrentMapLogic::getName(int32_t(death->nRebornMapID)) : "复活点";
}

bool isFreshman() {
    constexpr int32_t lastLevel = 30;
    // Level 30 still counts and 31 does not; without a hero the answer is false.
    return stores::hero() && stores::hero()->level <= lastLevel;
}

bool isSpecialRelife() {
    return guild::UnityLogic::isMoveCaring();
}

std::optional<Payment> payment() {
    const config::PlayerVo* const hero = stores::hero();
    if (!hero) return {};
    // One item in the bag is enough. The price is looked at only when there is none.
    if (stores::countInBag(ITEM) > 0) return Payment::item;
    if (widgets::Price::giftThenIngots(MONEY).affordable()) return Payment::ingots;
    return {};
}

} // namespace modules::playerRelife::RelifeMath

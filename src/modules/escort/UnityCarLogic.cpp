/*
 * Holds the rules of the escort: each action checks its conditions here, shows a hint when one
 * fails, and only then sends its request. An activity type of 0 means that no escort is running.
 * Skill uses are read from the cart that the store keeps, turned into a line of text by priceLine
 * and checked again by castSkill.
 */
#include "modules/escort/UnityCarLogic.h"

#include "config/ServerClock.h"
#include "config/StaticLookups.h"
#include "config/StaticRecords.h"
#include "config/events/UnityEventLists.h"
#include "modules/guild/UnityLogic.h"
#include "modules/guild/UnityNetLogic.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/skill/CoolDownManager.h"
#include "net/messages/SmallActionType.h"
#include "stores/ActivityMask.h"
#include "stores/CustomPools.h"
#include "stores/TaskCommonData.h"
#include "stores/UnityCustonRoles.h"
#include "widgets/Announce.h"
#include "widgets/Throttle.h"
#include "widgets/View.h"

namespace modules::escort::UnityCarLogic {

using Activity = stores::ActivityConstType;
using stores::TaskCommonData;
using namespace guild;

constexpr std::string_view escortOver = "运镖活动已结束";

void takeCart() {
    const int32_t type = UnityLogic::curCarActivityType();
    if (type == 0) return hint(escortOver);
    if (UnityLogic::isMoveCaring()) return hint("已在运镖中，不可领取");
    UnityNetLogic::getTransporte(type);
}

// Empty when the shop has no entry for the item, which refreshColour reports as not yet available.
std::optional<int32_t> refreshPrice() {
    const config::ShopVo* const goods = config::GoodsConfig::getShopVoByType(REFRESH_ITEM);
    return goods ? std::optional<int32_t>(goods->price) : std::nullopt;
}

void refreshColour() {
    if (isThrottled(REFRESH_COOL_DOWN)) return;
    if (UnityLogic::isMoveCaring()) return hint("已在运镖中，不可刷新");
    if (!scene::ShieldOperateManager::allows(scene::ShieldType::CAR)) return;
    const auto price = refreshPrice();
    if (!price) return hint("暂未开放");
    // One REFRESH_ITEM in hand is enough; the ingot price is checked only without it.
    if (!Price::of(REFRESH_ITEM, 1).affordable() && !affords(Price::giftThenIngots(*price))) return;
    const int32_t type = UnityLogic::curCarActivityType();
    if (type == 0) return hint(escortOver);
    UnityNetLogic::refreshCarColor(type);
}

static void commitCarTask() {
    for (const int32_t id : TaskCommonData::getInstance().finishedCarTasks())
        net::smallAction(net::PlayerSmallActionType::MSG_SMALL_ACTION_COMMIT_TASK,
                         {TaskCommonData::chainOf(id), TaskCommonData::stepOf(id), 0});
}

// A cart that arrived in time is paid for also after the end.
void claimReward() {
    if (UnityLogic::curCarActivityType() == 0) hint(escortOver);
    commitCarTask();
    net::raise(config::UnityEventLists::CLOSE_UNITYCAR_WINDOW);
}

// The useMp column serves as the price in ingots. 0, also the result for an unknown skill, means
// that no further uses can be bought.
int32_t skillPrice(int32_t skillId) {
    const auto* const row = stores::CustomPools::staticData().skillCfg.find(skillId);
    return row ? int32_t(row->useMp) : 0;
}

// Empty until a cart has been stored, so callers can tell missing data from a cart without free
// uses.
std::optional<SkillUses> cartSkillUses(int32_t skillId) {
    const auto& cart = unityStore().unityCarTempVo;
    if (!cart) return std::nullopt;
    return SkillUses{.freeUses = cart->counts[skillId], .price = skillPrice(skillId)};
}

// Free uses come first. After them the price rises with each paid use: at a price of 10 and 2 paid
// uses the next one costs 10 * 3 = 30. The 64-bit 1 keeps the product from overflowing 32 bits.
std::string priceLine(const SkillUses& uses) {
    if (uses.freeUses > 0) return "剩余免费次数:" + std::to_string(uses.freeUses) + "次";
    if (uses.price == 0) return "次数已用完";
    return "消耗：" + std::to_string(uses.price * (uses.paidUses + int64_t(1))) + "元宝";
}

// Only the single price is checked; the server decides about a risen one.
void castSkill(int32_t skillId, const SkillUses& uses) {
    if (uses.freeUses <= 0) {
        if (uses.price == 0) return hint("该技能次数已使用完");
        if (!affords(Price::giftThenIngots(uses.price))) return;
    }
    // Refused before the pause is looked at, so a repair at full health gets its hint; a tap
    // within the pause is dropped silently.
    if (skillId == REPAIR_SKILL && unityStore().carCurBlood >= unityStore().carMaxBlood)
        return hint("镖车生命值已达上限");
    if (!isThrottled(skill::castPause(skillId))) UnityNetLogic::sendCarSkill(skillId);
}

// From 121 to 180 seconds are sixty values, so a check every 60 seconds meets a private cart's
// range once. At exactly 180 the other type does not count yet.
bool isAboutToEnd(int32_t activityType, int64_t secondsLeft) {
    constexpr int64_t least = 121, most = 180;
    return secondsLeft >= least &&
           (activityType == Activity::ACTIVITY_PRIVATE_CAR ? secondsLeft <= most : secondsLeft < most);
}

void openEnd2Hint() {
    if (!UnityLogic::isMoveCaring()) return;
    for (const int32_t type : {Activity::ACTIVITY_PRIVATE_CAR, Activity::ACTIVITY_UNITY_CAR}) {
        const int64_t end = stores::ActivityMask::getInstance().getActivityEndTime(type);
        // The condition is passed along as well, so that the notice can be tested again for an
        // escort that is over by then.
        if (isAboutToEnd(type, end - config::serverSeconds()))
            announce({.text = "运镖活动时间即将结束，请速将镖车运抵目的地", .buttons = Alert::YES}, {}, {},
                     {.valid = [type] { return UnityLogic::isMoveCaring() && stores::isActivitying(type); }});
    }
}

// Counts down from 20 and drops fractions: 500 ms after arrival gives 19500 / 1000 = 19. The
// 64-bit constant keeps the difference signed, so after 21000 ms the result is -1 rather than a
// huge number.
int32_t helpSecondsLeft(uint32_t millisecondsSinceArrival) {
    constexpr int64_t shownFor = 20'000;
    return int32_t((shownFor - millisecondsSinceArrival) / 1000);
}

} // namespace modules::escort::UnityCarLogic

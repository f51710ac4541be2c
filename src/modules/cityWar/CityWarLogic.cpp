/*
 * Turns the siege's messages into fields of the shared store and works out texts and permissions
 * from them. A reply is stored first, then passed to the views through CityWarManager::refresh,
 * and only then raised as an event, so listeners find the store up to date. A new phase comes in
 * separately through keepPhase, which then queries for the remaining figures. The actions of the
 * hero check these rules before they send a request.
 */
#include "modules/cityWar/CityWarLogic.h"

#include "config/CommonData.h"
#include "config/StaticLookups.h"
#include "config/TimeHelpers.h"
#include "config/events/UnityEventLists.h"
#include "modules/cityWar/CityWarNetLogic.h"
#include "modules/guild/UnityData.h"
#include "modules/scene/ShieldOperateManager.h"
#include "modules/task/TaskLogic.h"
#include "net/Requests.h"
#include "net/messages/ContestMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/utils/TimerUtils.h"
#include "stores/ActivityMask.h"
#include "stores/CityWarCustomData.h"
#include "widgets/Formats.h"
#include "widgets/LinkManagers.h"
#include "widgets/Throttle.h"
#include "widgets/View.h"

namespace modules::cityWar::CityWarLogic {

using War = stores::CityWarCustomData;

namespace {

constexpr int32_t siege = stores::ActivityConstType::ACTIVITY_CITY_WAR;

bool isAllowed() {
    return scene::ShieldOperateManager::allows(scene::ShieldType::CITY_WAR);
}

void keepPanel(const net::CityWarReceiveVo& reply) {
    constexpr int32_t closed = 1, open = 2;
    War& war = War::getInstance();
    war.warState = reply.cityWarStatus;
    war.startWeekly = reply.param2;
    war.startTime = reply.param3;
    war.preSeizeUnityId = reply.cells[0].unityId;
    war.preSeizeUnityName = nameOr(reply.cells[0].unityName, "无帮派占领");
    war.preSeizeUnityPersonName = nameOr(reply.cells[0].userName, "无");
    // Two parameters give the dungeon's state: open means running, closed with param5 at 1 means
    // ended, closed with 0 means not yet opened. Other combinations leave the stored state alone.
    if (reply.param4 == open) war.fbState = War::CITY_FB_ING;
    if (reply.param4 == closed && reply.param5 == 1) war.fbState = War::CITY_FB_END;
    if (reply.param4 == closed && reply.param5 == 0) war.fbState = War::CITY_FB_UNOPEN;
}

void keepDefence(const net::CityWarReceiveVo& reply) {
    War& war = War::getInstance();
    war.seizeUnityId = reply.cells[0].unityId;
    war.seizeUnityName = reply.cells[0].unityName;
    // Seconds become milliseconds, 90 becoming 90000. The cast comes first because the product
    // would overflow 32 bits from 2147484 seconds on.
    war.endTime = int64_t(reply.param3) * 1000;
    // The two replies differ in their last field, and the field that belongs to the other one
    // keeps its earlier value.
    if (reply.action == PALACE)
        war.yxId = reply.param5;
    else
        war.seizeUnityPersonName = reply.cells[0].userName;
}

} // namespace

void keepReply(const net::CityWarReceiveVo& reply) {
    // The actions run from 1 to 4 without a gap, so two comparisons shut out unknown ones before
    // the store or a view sees them.
    if (reply.action < PANEL || reply.action > ALTARS) return;
    if (reply.action == PANEL) keepPanel(reply);
    // An OUTER_CITY reply is not stored. Its figures reach the panel through the refresh below.
    if (reply.action == PALACE || reply.action == ALTARS) keepDefence(reply);
    CityWarManager::refresh(reply);
    if (reply.action == OUTER_CITY || reply.action == PALACE)
        net::raise(config::UnityEventLists::SHOW_CITY_TIP, reply.cells[0].unityName);
}

void keepPhase(int32_t phase, int32_t secondsLeft) {
    auto& war = War::getInstance();
    // The new phase is stored and compared with the old in one step, so a repeated message for the
    // same phase does not raise the tip again.
    const bool changed = std::exchange(war.warState, phase) != phase;
    if (changed && phase == War::CITY_IN_WAR_READY)
        net::raise(config::UnityEventLists::SHOW_ENTER_IN_CITY_WAR_TIP);
    // endTime is the time left, endDate the moment of the end on the systemDate clock. A countdown
    // can go by endDate without a new message.
    war.endTime = int64_t(secondsLeft) * 1000;
    war.endDate = config::CommonData::systemDate + war.endTime;
    CityWarNetLogic::queryWarState();
}

std::string nameOr(const std::string& name, std::string_view none) {
    return name == NOBODY ? std::string(none) : name;
}

// The cast keeps the fraction: 1 of 5000 gives 0.02 and is shown as 1, so 0 appears only when no
// health is left.
int64_t healthPercent(uint32_t health, uint32_t maximum) {
    return int64_t(std::ceil(double(health) / maximum * 100));
}

std::string guardTimeLine() {
    constexpr int64_t longest = 900'000;
    const War& war = War::getInstance();
    // Without a defender the time is 0. Otherwise it is held between 0 and 15 minutes, so 1000000
    // shows as 15:00 and a negative value as 00:00.
    const int64_t held = war.seizeUnityName == NOBODY ? 0 : std::clamp<int64_t>(war.endTime, 0, longest);
    return "守护时间：" + platform::TimerUtils::showTime(held, "mm:ss");
}

std::string openingTime(int32_t dayCode, int32_t timeOfDay) {
    constexpr int32_t daily = 2, sunday = 10;
    constexpr const char* WEEK[] = {"周日", "周一", "周二", "周三", "周四", "周五", "周六"};
    // Codes 10 to 16 stand for Sunday to Saturday, so 13 takes index 3, 周三. Code 2 means daily,
    // and other codes give an empty text.
    const bool isWeekday = dayCode >= sunday && dayCode - sunday < std::ssize(WEEK);
    if (!isWeekday && dayCode != daily) return "";
    // The digits are split in pairs: 193005 gives 19 * 3600 + 30 * 60 + 5 = 70205 seconds.
    const int64_t seconds = timeOfDay / 10'000 * 3600 + timeOfDay / 100 % 100 * 60 + timeOfDay % 100;
    return std::string(isWeekday ? WEEK[dayCode - sunday] : "每日") + " " + clockText(seconds);
}

// Without the test for 0, a hero with no guild would pass as holder of a city that nobody holds.
bool holdsCity() {
    const int32_t holder = War::getInstance().preSeizeUnityId;
    return holder != 0 && stores::hero() && stores::hero()->unityId == holder;
}

void enterWar() {
    if (!isAllowed()) return;
    if (!stores::isActivitying(siege)) return hint("非城战活动时间不可进入");
    net::smallAction(net::PlayerSmallActionType::MSG_ENTER_ACTIVITY, {siege});
}

// The reverse of enterWar: tasks are handled only while the siege is not running. An id without a
// row sends nothing.
void handleTask(int32_t taskId) {
    if (!isAllowed()) return;
    if (stores::isActivitying(siege)) return hint("城战活动区间不能处理城战任务");
    if (const auto* const row = config::TaskConfig::getTaskVo(taskId))
        task::TaskLogic::sendDayTaskToServer(*row);
}

void useDungeon() {
    if (isThrottled(DUNGEON_COOL_DOWN, "正在冷却中")) return;
    if (!isAllowed()) return;
    // Every member of the holding guild may enter a running dungeon, but only its leader or
    // sub-leader may open one. An ended dungeon sends no request.
    const int32_t state = War::getInstance().fbState;
    if (state == War::CITY_FB_ING)
        return holdsCity() ? CityWarNetLogic::enterCityWarFb() : hint("非占城帮派成员不能进入");
    if (state != War::CITY_FB_UNOPEN) return;
    if (!holdsCity()) return hint("非占城帮派成员不能开启");
    // The hero is known to exist here, since holdsCity is false without one.
    const int32_t job = stores::hero()->unityJob;
    if (job != config::UnityJobType::LEADER && job != config::UnityJobType::SUB_LEADER)
        return hint("仅帮主与副帮主可开启副本");
    CityWarNetLogic::openCityWarFb();
}

} // namespace modules::cityWar::CityWarLogic

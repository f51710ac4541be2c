/*
 * Keeps the hero's time online and his prizes in the shared pools, and works out from them what
 * the page shows and whether he may draw. Replies fill the pools and then signal the pages.
 * Between replies the figures are carried on by the minutes since recordTime. A draw passes
 * ifCanAward(), is marked by getHourAward() and shows up in the next list of prizes, or is ended
 * by endFailedDraw().
 */
#include "modules/hall/OnlineLogic.h"

#include "config/ServerClock.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/hall/HallLinks.h"
#include "net/Handlers.h"
#include "net/LoginNetActions.h"
#include "net/Requests.h"
#include "net/messages/SmallActionType.h"
#include "platform/core/Clock.h"
#include "stores/CustomPools.h"
#include "stores/OnlinePools.h"
#include "widgets/Refuse.h"

namespace modules::hall {

namespace {

constexpr int32_t GET_WEEK_AWARD = 1076, GET_HOUR_AWARD = 1077; // scripts
constexpr int32_t onlineAwards = 1;                             // the action of both lists

stores::OnlinePools& pools() {
    return stores::CustomPools::onlinePools();
}

// Whole minutes since the last report: 150 seconds give 2. A recordTime of 0 means that there has
// been none, and a record ahead of the server's clock counts as 0 minutes, not as negative time.
int64_t minutesSinceRecord() {
    if (pools().recordTime == 0) return 0;
    return std::max<int64_t>(0, config::serverSeconds() - pools().recordTime) / 60;
}

// An estimate, which the next reply corrects. The rate goes by the hours since the last one.
int64_t weekMoney() {
    // The minutes left over from the report count too: 50 left and 20 since then make one full
    // hour.
    const int64_t hours = (minutesSinceRecord() + pools().leftMinutes) / 60;
    const auto& rates = pools().moneyVec;
    if (rates.empty()) return pools().curWeekMoney;
    // Climbs one tier for each threshold reached and stops at the last rate. With weekVec {5, 10},
    // rates {1, 2, 3} and 6 hours the tier is 1, so 2 * 6 = 12 is added to the money already
    // earned.
    size_t tier = 0;
    while (tier + 1 < rates.size() && tier < pools().weekVec.size() && pools().weekVec[tier] <= hours) ++tier;
    return rates[tier] * hours + pools().curWeekMoney;
}

void keepLevels(const net::OnlineReceiveVo& table) {
    if (table.action != onlineAwards) return;
    pools().hourVec.clear();
    pools().dayLevelVec.clear();
    for (const auto& level : table.awardVec) pools().addRandomAward(level);
    // If the times are still to come, keepTimes() gives the signal when they do.
    if (pools().recordTime != 0) OnlineManage::updateData(); // the figures came first
}

void keepDrawnAwards(const net::SysAwrdReceiveVo& list) {
    if (list.action != onlineAwards) return;
    pools().onlineAward.clear();
    pools().awardLen = 0;
    for (const auto& award : list.awradVec) {
        // Id 0 is an entry without a prize. Counting it would make awardLen, the number of draws
        // used, too high.
        if (award.id == 0) continue;
        pools().addOnlineAwrad(award);
        ++pools().awardLen;
    }
    OnlineData& data = OnlineData::getInstance();
    // During a draw startIndex keeps its value from before the new prize; otherwise it follows the
    // count.
    if (!data.ifCurAward.waiting()) data.startIndex = pools().awardLen;
    AwardManage::updateData();
}

// Only result 1 ends the draw here. Both marks are cleared, as ifAwarding would otherwise make
// ifCanAward() refuse the next one.
void endFailedDraw(int32_t result) {
    if (result != 1) return;
    OnlineData::getInstance().ifAwarding = false;
    OnlineData::getInstance().ifCurAward.end();
}

void keepTimes(const net::PlayerSmallActionReceiveVo& answer) {
    if (!pools().setWeekInfo(answer.params)) return;
    OnlineManage::updateData();
    net::LoginNetActions::requestCoinsTreeTime();
}

} // namespace

MinuteRecord OnlineLogic::minuteRecord() {
    constexpr double step = 0.2;
    MinuteRecord record{.today = pools().dayMinutes + minutesSinceRecord(),
                        .week = pools().weekMinutes + minutesSinceRecord(),
                        .weekMoney = weekMoney(),
                        .next = {}};
    const auto& thresholds = pools().hourVec;
    // Finds the first threshold above today's minutes; each cell is worth 0.2 of the bar. With
    // {30, 60, 120} and 45 minutes, cell 2 is next in 15 minutes and pct is 0.2 + 0.2 * 15 / 30 =
    // 0.3. Past the last threshold, next stays empty.
    for (size_t i = 0; i < thresholds.size(); ++i) {
        const int64_t lower = i == 0 ? 0 : thresholds[i - 1], upper = thresholds[i];
        if (upper <= record.today) continue;
        record.pct = step * double(i) + step * double(record.today - lower) / double(upper - lower);
        record.next = MinuteRecord::NextDraw{upper - record.today, i + 1};
        break;
    }
    return record;
}

// Returns whether it sent a request, which it does when the day of the record is not the server's.
// The record is in seconds, localDate() takes milliseconds.
bool OnlineLogic::ifResearchInfo() {
    using platform::localDate;
    if (localDate(int64_t(pools().recordTime) * 1000).day == config::serverDate().day) return false;
    OnlineNetLogic::searchInfo();
    return true;
}

bool OnlineLogic::ifCanAward() {
    using widgets::refuse;
    const auto drawn = size_t(pools().awardLen);
    // Must come first: before the table of levels arrives, next is empty as well, and all LEVELS
    // would count as open below.
    if (drawn >= pools().dayLevelVec.size()) return refuse("今日摇奖已达到上限");
    const auto next = minuteRecord().next;
    // The cells before the next one are open. If cell 3 is next, 2 are open, so a hero who has
    // drawn once may go on and one who has drawn twice is refused.
    const size_t open = next ? next->cell - 1 : size_t(LEVELS);
    if (open <= drawn) return refuse("当前没有可领取的奖励");
    const OnlineData& data = OnlineData::getInstance();
    if (data.ifAwarding || net::isWaiting({.script = GET_HOUR_AWARD})) return refuse("摇奖中。。。");
    return true;
}

void OnlineNetLogic::searchInfo() {
    net::smallAction(net::PlayerSmallActionType::SEARCH_ONLINE_INFO);
}

void OnlineNetLogic::getHourAward() {
    // Marked before the request goes out, so that keepDrawnAwards() finds the draw waiting when
    // the prize arrives.
    OnlineData::getInstance().ifCurAward.begin();
    net::runScript(GET_HOUR_AWARD, {}, net::onceUntil(net::Protocol::SYS_AWRAD));
}

void OnlineNetLogic::getWeekAward() {
    // No money from last week means there is nothing to claim. After that, a false ifWeekAward
    // means that it has been claimed.
    if (pools().preWeekMoney == 0) return widgets::hint("您上周没有累计在线时间");
    if (!pools().ifWeekAward) return widgets::hint("上周奖励已领取");
    net::runScript(GET_WEEK_AWARD);
}

void OnlineNetLogic::addCommands(framework::Application& application) {
    application.addCommand(config::PlayerActionEvents::ONLINE_AWARD, keepLevels);
    application.addCommand(config::PlayerActionEvents::SYS_AWARD, keepDrawnAwards);
    net::SmallActions::handlers[net::PlayerSmallActionType::SYS_ONLINE_INFO].on(&application, keepTimes);
    net::SmallActions::scripts[GET_HOUR_AWARD].on(&application, endFailedDraw);
}

} // namespace modules::hall

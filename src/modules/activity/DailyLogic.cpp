/*
 * Turns the activity table, the server's clock and the hero's state into what the calendar shows
 * and what its join button does. ActivityLogic supplies a day's ids in starting order and the
 * status of an activity; the functions here look up the rows, choose labels and colours and pick
 * the activity to feature. Nothing is cached, so an answer holds for the moment of the call. The
 * status knows only the time of day, which is why the colour and the button also need a ShownDay.
 */
#include "modules/activity/DailyLogic.h"

#include "config/CommonData.h"
#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "config/events/UiEvent.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/ActivityNetAction.h"
#include "modules/activity/DayMapLogic.h"
#include "modules/scene/SceneLogic.h"
#include "net/MessageTable.h"
#include "platform/core/Clock.h"
#include "stores/ActivityMask.h"
#include "stores/CustomPools.h"
#include "stores/Hero.h"
#include "widgets/HintView.h"
#include "widgets/TreeStructManager.h"

namespace modules::activity::DailyLogic {

using ActivityLogic::checkActivityStatus;
using config::ActivityVo;
using config::CommonData;
using platform::LocalDate;
using widgets::HintLogic;
using widgets::HintView;

namespace {

constexpr int noon = 12;

// The month counts from 0. Noon leaves hours of room on both sides, so a clock change of one hour
// cannot push the moment into a neighbouring day.
int64_t noonOf(int year, int month, int day) {
    return platform::epochOf({year, month, day, 0, noon, 0, 0, 0});
}

// Keeps the order of activityRank(), on which featured() relies to find the earliest activity.
std::vector<const ActivityVo*> activitiesOn(int64_t day) {
    std::vector<const ActivityVo*> rows;
    for (const int32_t id : ActivityLogic::activityRank(day))
        rows.push_back(stores::CustomPools::staticData().activityCfg.find(id));
    return rows;
}

void openGuildTab(int32_t tab) {
    if (!stores::hero() || stores::hero()->unityId <= 0) return HintView::hint("请先加入帮派");
    net::raise(config::UiEvent::UNITY_WINDOW_DISPLAY, tab);
}

} // namespace

ShownDay whereIs(int32_t weekday) {
    // Maps Monday from 1 to 0 and Sunday from 0 to 6. On a Wednesday, Sunday gives 6 - 2 = 4 and
    // so counts as later, although its weekday number is the lowest.
    const auto fromMonday = [](int32_t day) { return (day + 6) % 7; };
    const int32_t ahead = fromMonday(weekday) - fromMonday(config::serverDate().weekday);
    return ahead < 0 ? ShownDay::earlier : ahead > 0 ? ShownDay::later : ShownDay::today;
}

int64_t dayOfThisWeek(int32_t weekday) {
    const LocalDate now = config::serverDate();
    const auto date = DayMapLogic::getDays({now.year, now.month, now.day}, now.weekday, weekday);
    return noonOf(date.year, date.month, date.day);
}

std::vector<const ActivityVo*> specialsOn(int64_t day) {
    auto rows = activitiesOn(day);
    std::erase_if(rows, [](const ActivityVo* row) { return row->special == 0; });
    return rows;
}

std::string timeSpan(const ActivityVo& activity) {
    const auto clockTime = [](int64_t moment) {
        return config::UtcUtil::getDateStr(uint32_t(moment / 1000), "hh:mm");
    };
    return clockTime(ActivityLogic::startToday(activity)) + " - " +
           clockTime(ActivityLogic::endToday(activity));
}

std::string levelNote(const ActivityVo& activity) {
    // A minimum of 30 with the maximum at the cap gives "(LV30以上)"; a minimum of 1 with a maximum
    // of 50, below the cap, gives "(LV50以下)".
    const bool fromFirst = activity.minLev <= 1, toLast = activity.maxLev >= CommonData::MAX_ROLE_LEVEL;
    if (fromFirst && toLast) return "(不限等级)";
    if (fromFirst) return "(LV" + std::to_string(activity.maxLev) + "以下)";
    return toLast ? "(LV" + std::to_string(activity.minLev) + "以上)" : "";
}

uint32_t rowColour(const ActivityVo& activity, ShownDay day) {
    constexpr uint32_t grey = 0xbdbdbd, yellow = 0xffee00, green = 0x5de100;
    // Rows of another day are coloured by the day alone, because the status compares with today's
    // times.
    if (day != ShownDay::today) return day == ShownDay::earlier ? grey : yellow;
    const ActivityStatus status = checkActivityStatus(activity);
    // Grey stands both for an activity that is over and for one whose level the hero has not
    // reached.
    return status == ActivityStatus::running ? green : status == ActivityStatus::notStarted ? yellow : grey;
}

JoinButton joinButton(const ActivityVo& activity, ShownDay day) {
    const ActivityStatus status = checkActivityStatus(activity);
    // The level is tested before the day, so a hero who is too low sees the level he needs
    // whichever day is shown.
    if (status == ActivityStatus::levelTooLow) return {std::to_string(activity.minLev) + "级开启"};
    // Has to precede the test for running: an activity of another day may have hours that include
    // the present time.
    if (day != ShownDay::today) return {day == ShownDay::earlier ? "已结束" : "未开启"};
    if (status == ActivityStatus::running) return {"参与", true};
    return {status == ActivityStatus::ended ? "已结束" : "未开启"};
}

Featured featured() {
    const auto todays = activitiesOn(CommonData::systemDate);
    for (const ActivityVo* const row : todays)
        if (checkActivityStatus(*row) == ActivityStatus::running) return {row, "当前活动："};
    // The rows are in starting order, so the first start still ahead is the next one. This pass
    // looks at the time alone, not at the hero's level.
    for (const ActivityVo* const row : todays)
        if (ActivityLogic::startToday(*row) > CommonData::systemDate) return {row, "下个活动："};
    const LocalDate now = config::serverDate();
    // On the last day of a month the day passed here lies beyond its end, such as 32, and epochOf
    // has to carry it into the next month.
    const auto tomorrows = activitiesOn(noonOf(now.year, now.month, now.day + 1));
    return tomorrows.empty() ? Featured{} : Featured{tomorrows.front(), "下个活动：", ShownDay::later};
}

void join(const ActivityVo& activity) {
    constexpr int32_t specialTournament = 2, specialLeague = 3;
    constexpr int32_t territoryTab = 3, leagueTab = 5;
    if (ActivityLogic::isInActivityScene()) return HintLogic::showHint("请先退出当前活动");
    if (scene::SceneLogic::isInFbScene()) return HintLogic::showHint("副本中不能参与此活动");
    if (scene::SceneLogic::isUnityActiveMap()) return HintView::hint("帮派活动中不能参与此活动");
    // Tested before special, so an activity of this type opens the guild tab whatever its special
    // value is.
    if (activity.type == stores::ActivityConstType::ACTIVITY_UNITY_LAND) return openGuildTab(territoryTab);
    if (activity.special == specialTournament)
        return widgets::TreeStructManager::gotoElement("ActivityWarfarePage");
    if (activity.special == specialLeague) return openGuildTab(leagueTab);
    ActivityNetAction::joinActivity(activity.type);
}

} // namespace modules::activity::DailyLogic

/*
 * Drives the schedule logic with a simulated device clock: scenarios set the process time zone and
 * CommonData::systemDate, put rows into the static activity table, and then ask what falls on
 * today, what is running and which text is shown. Start and end strings are read on a clock eight
 * hours ahead of UTC, while dates and printed times follow the device's zone. Zone, clock and
 * tables are shared static state, so setNow has to run before a question that depends on time.
 */
#include "config/CommonData.h"
#include "config/StaticRecords.h"
#include "modules/FeatureTest.h"
#include "modules/activity/ActivityLogic.h"
#include "modules/activity/ActivityNetAction.h"
#include "modules/activity/DailyLogic.h"
#include "modules/activity/DayMapLogic.h"
#include "modules/game/GameHints.h"
#include "net/messages/ChatMessages.h"
#include "stores/ActivityData.h"
#include "stores/ActivityMask.h"

#include <ctime>

namespace modules::activity {

using config::ActivityVo;
using config::CommonData;
using platform::make;
using stores::CustomPools;
using ::testing::ElementsAre;

namespace {

// POSIX zone strings count the hours west of Greenwich, so the sign looks reversed: CST-8 is
// UTC+8, JST-9 is UTC+9 and HST10 is UTC-10.
constexpr char BEIJING[] = "CST-8", TOKYO[] = "JST-9", HAWAII[] = "HST10";

class ScheduleTest : public FeatureTest {
protected:
    ScheduleTest() {
        if (const char* const zone = std::getenv("TZ")) zoneBefore_ = zone;
        hero().level = 30;
    }
    // TZ belongs to the whole process, so it goes back to what it was for later tests. An empty
    // optional means it was not set at all, which differs from being set to an empty string.
    ~ScheduleTest() override {
        zoneBefore_ ? setenv("TZ", zoneBefore_->c_str(), 1) : unsetenv("TZ");
        tzset();
        CommonData::systemDate = 0;
    }

    // Puts the device in a zone, at a time of its own clock.
    static void setNow(const char* zone, const char* localTime) {
        // mktime reads the fields in the zone that tzset last loaded, so both calls must come
        // first. The factor is 64 bits wide because milliseconds since 1970 overflow 32 bits.
        setenv("TZ", zone, 1);
        tzset();
        tm fields{};
        strptime(localTime, "%F %T", &fields);
        CommonData::systemDate = mktime(&fields) * int64_t(1000);
    }
    // A second call with the same id replaces the row, which is how the case loops reuse id 1. The
    // caller may still edit the returned row, since the table holds it.
    static ActivityVo& add(int32_t id, int32_t mode, const char* start, const char* end, int32_t type = 0) {
        const auto row = make<ActivityVo>();
        row->mode = mode;
        row->startTime = start;
        row->endTime = end;
        row->type = type;
        CustomPools::staticData().activityCfg.set(id, row);
        return *row;
    }

private:
    std::optional<std::string> zoneBefore_;
};

} // namespace

TEST_F(ScheduleTest, AnActivityFallsOnTheDaysOfItsMode) {
    // 31 January 2026 is a Saturday: mode 16 matches it, mode 10 the Sunday after. 131 fits 31
    // January, 215 fits 15 February. The Hawaii row for mode 16 shows that the device's own date
    // decides. Mode 1 goes by the date of the start: 09:00 on 1 February at UTC+8 is 15:00 on 31
    // January in Hawaii, so there the 31st is the day. The end on 3 February adds no further days.
    const struct {
        int32_t mode;
        const char *zone, *now;
        bool today;
    } cases[] = {
        {2, BEIJING, "2026-01-31 00:00:00", true},    {0, BEIJING, "2026-01-31 12:00:00", false},
        {16, BEIJING, "2026-01-31 23:59:59", true},   {16, BEIJING, "2026-02-01 00:00:00", false},
        {10, BEIJING, "2026-02-01 00:00:00", true},   {17, BEIJING, "2026-02-01 12:00:00", false},
        {131, BEIJING, "2026-01-31 23:59:59", true},  {131, BEIJING, "2026-02-01 00:00:00", false},
        {100, BEIJING, "2026-02-01 12:00:00", false}, {215, BEIJING, "2026-02-15 12:00:00", true},
        {16, HAWAII, "2026-01-31 23:00:00", true}, // Sunday has begun on the server
        {1, BEIJING, "2026-02-01 23:00:00", true},    {1, BEIJING, "2026-02-02 10:00:00", false},
        {1, HAWAII, "2026-01-31 12:00:00", true},     {1, HAWAII, "2026-02-01 12:00:00", false},
    };
    for (const auto& c : cases) {
        setNow(c.zone, c.now);
        EXPECT_EQ(ActivityLogic::checkIsToday(add(1, c.mode, "2602010900", "2602031000")), c.today)
            << c.mode << " " << c.zone << " " << c.now;
    }
}

TEST_F(ScheduleTest, TheStatusFollowsTheClockOfTheServersZone) {
    using enum ActivityStatus;
    // Both ends are inclusive. 19:00 at UTC+8 is 20:00 in Tokyo and 01:00 in Hawaii. 93000 means
    // 9:30:00 without a leading zero, and 240000 is the end of the day. In the mode 1 rows the
    // span closes at 10:00 on its first day, although the end string names the 3rd.
    const struct {
        int32_t mode;
        const char *start, *end, *zone, *now;
        ActivityStatus status;
    } cases[] = {
        {2, "190000", "200000", BEIJING, "2026-01-31 18:59:59", notStarted},
        {2, "190000", "200000", BEIJING, "2026-01-31 19:00:00", running},
        {2, "190000", "200000", BEIJING, "2026-01-31 20:00:00", running},
        {2, "190000", "200000", BEIJING, "2026-01-31 20:00:01", ended},
        {2, "190000", "200000", TOKYO, "2026-01-31 19:59:59", notStarted},
        {2, "190000", "200000", TOKYO, "2026-01-31 21:00:00", running},
        {2, "190000", "200000", HAWAII, "2026-01-31 01:30:00", running},
        {2, "93000", "240000", BEIJING, "2026-12-31 09:29:59", notStarted},
        {2, "93000", "240000", BEIJING, "2026-12-31 23:59:59", running},
        {1, "2602010900", "2602031000", BEIJING, "2026-02-01 09:30:00", running},
        {1, "2602010900", "2602031000", BEIJING, "2026-02-01 10:00:01", ended},
    };
    for (const auto& c : cases) {
        setNow(c.zone, c.now);
        // Milliseconds are cut off, so 20:00:00.999 still counts as running.
        CommonData::systemDate += 999;
        ActivityVo& activity = add(1, c.mode, c.start, c.end);
        EXPECT_EQ(ActivityLogic::checkActivityStatus(activity), c.status) << c.zone << " " << c.now;
        // The hero is level 30, so a minimum of 31 shuts him out, and this outranks every status
        // that the time alone would give.
        activity.minLev = 31;
        EXPECT_EQ(ActivityLogic::checkActivityStatus(activity), levelTooLow);
    }
}

TEST_F(ScheduleTest, TheDaysActivitiesAreListedCountedAndAnnounced) {
    add(1, 2, "200000", "203000", stores::ActivityConstType::ACTIVITY_UNITY_LAND);
    add(2, 1, "2601310800", "2601312300");
    add(3, 16, "90000", "93000", stores::ActivityConstType::ACTIVITY_UNITY_LAND);
    add(4, 10, "0", "240000", stores::ActivityConstType::ACTIVITY_UNITY_LAND);
    // Noon in Tokyo is 11:00 at UTC+8 on a Saturday. Row 4 belongs to Sunday and drops out; row 3
    // is over but stays listed; only row 2 is running, hence the count of 1. Row 2 comes last
    // although its 08:00 start is the earliest.
    setNow(TOKYO, "2026-01-31 12:00:00");
    EXPECT_THAT(ActivityLogic::activityRank(CommonData::systemDate), ElementsAre(3, 1, 2));
    EXPECT_EQ(ActivityLogic::getActivityNum(), 1);
    // Row 3 has ended, so row 1 is announced, its 20:00 shown as 21:00 for Tokyo. By 22:00 there,
    // both land activities of the day are over.
    EXPECT_EQ(ActivityLogic::getActivityUnityTime(), "21:00");
    setNow(TOKYO, "2026-01-31 21:10:00");
    EXPECT_EQ(ActivityLogic::getActivityNum(), 2);
    EXPECT_EQ(ActivityLogic::getActivityUnityTime(), "正在进行中");
    setNow(TOKYO, "2026-01-31 22:00:00");
    EXPECT_EQ(ActivityLogic::getActivityUnityTime(), "已结束");
}

TEST_F(ScheduleTest, BossTextsShowTheTimeAndEscapeNames) {
    setNow(BEIJING, "2026-01-31 09:00:00");
    auto& boss = CustomPools::worldBossData();
    const auto time = make<config::BossTimeVo>();
    time->id = boss.curBossId = 7;
    // Boss times are in seconds and the clock in milliseconds; 300 seconds after 9:00 gives 9:05.
    // Boss 8 has no entry and therefore counts as ready.
    time->time = uint32_t(CommonData::systemDate / 1000 + 300);
    boss.addTime(*time);
    boss.firstKillName = "<b>";
    EXPECT_THAT(ActivityLogic::getTimeStr(7), ::testing::HasSubstr(">9:05</font>可前往击杀"));
    EXPECT_EQ(ActivityLogic::getTimeStr(8), "当前可前往击杀");
    EXPECT_EQ(ActivityLogic::getBossUpdateTxt(), "首次击杀：&lt;b&gt;\n上轮击杀者：无\n不可争夺");
}

TEST_F(ScheduleTest, TheMaskFollowsTheHintsAndForgetsWhatEndedUnheard) {
    const auto announce = [](int32_t action, int32_t type, const char* end) {
        const auto hint = make<net::GameHintVo>();
        hint->action = action;
        hint->param2 = type;
        hint->paramStr2 = end;
        game::gameHintCommand(hint);
    };
    stores::ActivityMask& mask = stores::ActivityMask::getInstance();
    // 1400 gets no end hint, so dropEnded has to clear it, its end of 1000 lying before 2000. 1600
    // is cleared by its end hint. The end of 1500 exceeds the signed 32-bit maximum of 2147483647
    // and must be kept unsigned.
    announce(net::GameHintType::ACTIVITY_START, 1400, "1000");
    announce(net::GameHintType::ACTIVITY_ING, 1500, "4000000000");
    announce(net::GameHintType::ACTIVITY_ING, 1600, "3000");
    announce(net::GameHintType::ACTIVITY_END, 1600, "3000");
    EXPECT_TRUE(stores::isActivitying(1400));
    EXPECT_FALSE(stores::isActivitying(1600));
    mask.dropEnded(2000);
    EXPECT_FALSE(stores::isActivitying(1400));
    EXPECT_EQ(mask.getActivityEndTime(1500), 4'000'000'000u);
}

TEST(DayMapLogicTest, WeeksRunFromMondayOverTheEndsOfMonthsAndYears) {
    using namespace DayMapLogic;
    // Months count from 0. The second argument is the weekday of the given date and the third the
    // weekday wanted, both with Sunday as 0, yet Sunday closes the week: from Friday 31 January
    // 2014 it lies two days ahead, on 2 February.
    EXPECT_EQ(getDays({2014, 0, 31}, 5, 0), (Date{2014, 1, 2}));
    EXPECT_EQ(getDays({2014, 0, 1}, 3, 1), (Date{2013, 11, 30}));
    EXPECT_EQ(getDays({2024, 2, 3}, 0, 1), (Date{2024, 1, 26}));
    EXPECT_EQ(getMouthDays(2000, 1), 29);
    EXPECT_EQ(getMouthDays(1900, 1), 28);
}

TEST_F(ScheduleTest, TheCalendarOpensWithTheRunningActivityOrElseTheNext) {
    add(1, 2, "100000", "110000").name = "早";
    add(2, 2, "190000", "200000").name = "晚";
    // At 20:00:01 both activities are over for the day, so the search goes on past the year's end
    // and offers the morning one of 1 January.
    const std::pair<const char*, const char*> cases[] = {{"2020-12-31 09:05:00", "下个活动：早 未开启"},
                                                         {"2020-12-31 10:00:00", "当前活动：早 参与"},
                                                         {"2020-12-31 11:00:01", "下个活动：晚 未开启"},
                                                         {"2020-12-31 20:00:01", "下个活动：早 未开启"}};
    for (const auto& [now, expected] : cases) {
        setNow(BEIJING, now);
        const auto first = DailyLogic::featured();
        EXPECT_EQ(first.prefix + first.activity->name + " " +
                      DailyLogic::joinButton(*first.activity, first.day).label,
                  expected);
    }
}

TEST_F(ScheduleTest, TheCalendarWritesTimesInTheDevicesZoneAndEndsItsWeekOnSunday) {
    // 1 November 2020 is a Sunday, so its week began on Monday 26 October. 24:00 at UTC+8 wraps to
    // 01:00 in Tokyo.
    setNow(TOKYO, "2020-11-01 12:00:00");
    EXPECT_EQ(DailyLogic::timeSpan(add(1, 2, "190000", "240000")), "20:00 - 01:00");
    EXPECT_EQ(DailyLogic::whereIs(1), ShownDay::earlier);
    EXPECT_EQ(platform::localDate(DailyLogic::dayOfThisWeek(1)).day, 26);
    setNow(TOKYO, "2020-10-31 12:00:00");
    EXPECT_EQ(DailyLogic::whereIs(0), ShownDay::later);
}

TEST_F(ScheduleTest, TheSiegeDungeonIsLeftByItsOwnScript) {
    ActivityNetAction::leaveActivity(1501);
    ActivityNetAction::leaveActivity(1500);
    EXPECT_THAT(sent(), ElementsAre("script 1115", "small 53 1500"));
}

} // namespace modules::activity

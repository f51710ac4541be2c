// The hall's rules: month layouts, the lottery's progress, and the tiers of the rebate.

#include "config/CommonData.h"
#include "modules/FeatureTest.h"
#include "modules/hall/OnlineLogic.h"
#include "modules/hall/RechAwardLogic.h"
#include "modules/hall/SignInLogic.h"
#include "stores/CustomPools.h"
#include "stores/OnlinePools.h"
#include "stores/RechAwardPools.h"

#include <gmock/gmock.h>

namespace modules::hall {
namespace {

using testing::ElementsAre;

// Takes the month as people count it and returns milliseconds. Noon keeps the date well away from
// either midnight.
int64_t noonOf(int year, int month, int day) {
    return platform::epochOf({year, month - 1, day, 0, 12, 0, 0, 0});
}

TEST(SignInCalendar, LaysAMonthOutFromSunday) {
    // The layout always fills 42 cells. March 2014 begins on a Saturday, so 6 cells lead, from 23
    // February on, and 42 - 6 - 31 = 5 trail. February 2015 begins on a Sunday, so nothing leads
    // and 14 trail.
    const struct {
        int year, month, leading, firstShown, trailing;
    } cases[] = {{2014, 3, 6, 23, 5}, {2015, 2, 0, 1, 14}, {2014, 1, 3, 29, 8}};
    for (const auto& month : cases)
        for (const int day : {1, 17, 28}) {
            const MonthLayout layout =
                SignInLogic::getDaysObj(platform::localDate(noonOf(month.year, month.month, day)));
            // The last cell shows a day of the next month, which begins at 1, so its number equals
            // the count of trailing cells. The day asked about must not matter.
            EXPECT_EQ(std::tuple(layout.preNum, layout.arr.front(), layout.lastNum, layout.arr.back()),
                      std::tuple(month.leading, month.firstShown, month.trailing, month.trailing));
        }
    // The month counts from zero, so 1 is February: 2000 divides by 400 and is a leap year, 1900
    // is not.
    EXPECT_EQ(SignInLogic::getDays(2000, 1), 29);
    EXPECT_EQ(SignInLogic::getDays(1900, 1), 28);
}

struct OnlineLotteryTest : FeatureTest {
    OnlineLotteryTest() {
        config::CommonData::systemDate = noonOf(2014, 3, 31);
        pools.setWeekInfo({1, 2, 3, 4, 5, 10, 20, 30, 40, 50, 0, 0, 0, 10, 3599, 7, 45});
        pools.hourVec = {30, 60, 90, 120, 180};
        pools.dayLevelVec = {1, 2, 3, 4, 5};
        pools.awardLen = 1;
    }
    // The date is static and would otherwise leak into later tests.
    ~OnlineLotteryTest() override { config::CommonData::systemDate = 0; }

    static void pass(int64_t minutes) { config::CommonData::systemDate += minutes * 60'000; }

    stores::OnlinePools& pools = stores::CustomPools::onlinePools();
};

TEST_F(OnlineLotteryTest, EachThresholdOpensADraw) {
    const MinuteRecord record = OnlineLogic::minuteRecord();
    // Five thresholds share the bar, 0.2 each. The 45 minutes of today lie halfway between 30 and
    // 60, hence 0.3, with 15 minutes to go to the second cell.
    EXPECT_DOUBLE_EQ(record.pct, 0.3);
    EXPECT_EQ(record.next.value().minutes, 15);
    EXPECT_EQ(record.next.value().cell, 2u);
    // 3599 is cut down to 59, not rounded to 60.
    EXPECT_EQ(record.week, 59);
    EXPECT_EQ(record.weekMoney, 7);
    // One threshold is reached and one draw is used up; after 15 more minutes the second threshold
    // opens another.
    EXPECT_FALSE(OnlineLogic::ifCanAward());
    pass(15);
    EXPECT_DOUBLE_EQ(OnlineLogic::minuteRecord().pct, 0.4);
    EXPECT_TRUE(OnlineLogic::ifCanAward());

    pass(400); // beyond the last threshold and the last rate
    pools.awardLen = 4;
    // 45 + 15 + 400 minutes make 7 full hours, paid at the last rate of 50, on top of the 7
    // already held.
    EXPECT_EQ(OnlineLogic::minuteRecord().weekMoney, 7 * 50 + 7);
    EXPECT_TRUE(OnlineLogic::ifCanAward());
    pools.awardLen = 5;
    EXPECT_FALSE(OnlineLogic::ifCanAward());
    EXPECT_THAT(hints(), ElementsAre("当前没有可领取的奖励", "今日摇奖已达到上限"));
}

TEST_F(OnlineLotteryTest, ALostConnectionFreesTheLeverAndMidnightAsksAgain) {
    pass(15);
    OnlineNetLogic::getHourAward();
    // The draw is asked for but unanswered, which blocks another one; the lost connection has to
    // lift that, since the answer may never come.
    EXPECT_FALSE(OnlineLogic::ifCanAward());
    EXPECT_THAT(sent(), ElementsAre("script 1077"));
    reconnect();
    EXPECT_TRUE(OnlineLogic::ifCanAward());
    EXPECT_FALSE(OnlineLogic::ifResearchInfo());
    // From a quarter past noon, twelve hours lead past midnight, and the new day makes the data
    // worth asking for again.
    pass(12 * 60);
    EXPECT_TRUE(OnlineLogic::ifResearchInfo());
    EXPECT_THAT(sent(), ElementsAre("small 1007"));
}

TEST(TopUpRewards, TheRebateGoesByTheLastThresholdReached) {
    const auto points = platform::make<config::IntegralVo>();
    points->ratioRmbs = {100, 200, 400, 800, 1600};
    // Tiers count from zero, and four gaps share the bar. 600 lies halfway from 400 to 800, so the
    // fill is 0.5 + 0.125. Below the first threshold the tier is still 0 but the bar is empty, and
    // past the last both stay at their maximum.
    for (const auto& [spent, tier, fill] :
         {std::tuple{50, 0u, 0.0}, {200, 1u, 0.25}, {600, 2u, 0.625}, {1600, 4u, 1.0}, {9999, 4u, 1.0}}) {
        points->useRmbValue = spent;
        EXPECT_EQ(RechAwardLogic::getIntegralGrade(*points), tier);
        EXPECT_DOUBLE_EQ(RechAwardLogic::integralProgress(*points), fill);
    }
}

TEST(TopUpRewards, APeriodIsShownWithinAYearOfItsEnd) {
    constexpr int64_t day = 24 * 60 * 60;
    const auto entry = platform::make<net::RechAwardVo>();
    entry->startTime = int32_t(noonOf(2014, 3, 1) / 1000);
    entry->endTime = int32_t(noonOf(2014, 3, 7) / 1000);
    // The period's times are in seconds. 364 days before the end it is still shown, 365 days after
    // the end no longer.
    EXPECT_EQ(RechAwardLogic::periodText(*entry, entry->endTime - 364 * day), "(3月1日-3月7日)");
    EXPECT_EQ(RechAwardLogic::periodText(*entry, entry->endTime + 365 * day), "");
}

} // namespace
} // namespace modules::hall

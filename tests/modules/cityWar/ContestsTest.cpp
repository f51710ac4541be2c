/*
 * Checks the rules of three guild contests: the siege of the city, the clique fight's damage
 * figures and the escort of the guild cart. Most tests compare plain return values at the edges of
 * a range. The dungeon and skill tests change the hero or the shared siege data between calls and
 * then look at the hints and sent messages.
 */
#include "modules/FeatureTest.h"
#include "modules/cityWar/CityWarLogic.h"
#include "modules/clique/CliqueLogic.h"
#include "modules/escort/UnityCarLogic.h"
#include "stores/CityWarCustomData.h"

namespace modules {
namespace {

using ContestsTest = FeatureTest;
using testing::ElementsAre;
using War = stores::CityWarCustomData;
namespace Siege = cityWar::CityWarLogic;
namespace Cart = escort::UnityCarLogic;

TEST_F(ContestsTest, HealthIsRoundedUpAndDamageDown) {
    EXPECT_EQ(Siege::healthPercent(1, 1000), 1);
    // The percentage is formed in floating point: 7 / 100 * 100 lands just above 7 and rounds up
    // to 8, while 29 / 100 * 100 lands just below 29 and gives 28. Integer arithmetic would change
    // both.
    EXPECT_EQ(Siege::healthPercent(7, 100), 8);
    EXPECT_EQ(clique::CliqueLogic::damageText(29, 100), "29(28%)");
    EXPECT_EQ(clique::CliqueLogic::damageText(5, 0), "5(0%)");
}

TEST_F(ContestsTest, WritesTheSiegesTimes) {
    // The time is packed as decimal digits, so 93000 reads as 09:30:00.
    EXPECT_EQ(Siege::openingTime(10, 93000), "周日 09:30:00");
    EXPECT_EQ(Siege::openingTime(2, 0), "每日 00:00:00");
    EXPECT_EQ(Siege::openingTime(17, 0), "");
    War::getInstance().endTime = 899'999;
    EXPECT_EQ(Siege::guardTimeLine(), "守护时间：14:59");
    // 1000000 ms would be 16:40, but the line stops at 15:00.
    War::getInstance().endTime = 1'000'000;
    EXPECT_EQ(Siege::guardTimeLine(), "守护时间：15:00");
}

TEST_F(ContestsTest, OnlyTheHoldersLeadersOpenTheDungeon) {
    War::getInstance().fbState = War::CITY_FB_UNOPEN;
    War::getInstance().preSeizeUnityId = 7;
    Siege::useDungeon();
    hero().unityId = 7;
    hero().unityJob = 81;
    Siege::useDungeon();
    EXPECT_THAT(hints(), ElementsAre("非占城帮派成员不能开启", "仅帮主与副帮主可开启副本"));
    hero().unityJob = 90;
    Siege::useDungeon();
    EXPECT_THAT(sent(), ElementsAre("script 1109"));
}

TEST_F(ContestsTest, TheEndWarningsDifferAtThreeMinutes) {
    // At 180 the first value may be at most 1400; at 121 even 1401 warns, and at 120 nothing here
    // does.
    EXPECT_TRUE(Cart::isAboutToEnd(1400, 180));
    EXPECT_FALSE(Cart::isAboutToEnd(1401, 180));
    EXPECT_TRUE(Cart::isAboutToEnd(1401, 121));
    EXPECT_FALSE(Cart::isAboutToEnd(1400, 120));
}

TEST_F(ContestsTest, ACallForHelpLastsUntilTheTwentyFirstSecond) {
    // Matches (20000 - elapsed) / 1000 cut towards zero: -999 / 1000 is still 0, and -1 comes only
    // at 21000.
    EXPECT_EQ(Cart::helpSecondsLeft(1), 19);
    EXPECT_EQ(Cart::helpSecondsLeft(20'999), 0);
    EXPECT_EQ(Cart::helpSecondsLeft(21'000), -1);
}

TEST_F(ContestsTest, APaidSkillShowsTheRisenPriceAndChecksTheSingleOne) {
    const escort::SkillUses uses = {.price = 10, .paidUses = 2};
    // The line shows 10 * (2 + 1) = 30, yet 15 is enough to cast below, because only the single
    // price of 10 is checked.
    EXPECT_EQ(Cart::priceLine(uses), "消耗：30元宝");
    hero().cash = 9;
    hero().ticket = 0;
    Cart::castSkill(8100, uses);
    Cart::castSkill(8102, {});
    EXPECT_THAT(hints(), ElementsAre("元宝不足", "该技能次数已使用完"));
    hero().cash = 15;
    Cart::castSkill(8100, uses);
    EXPECT_THAT(sent(), ElementsAre("message 1022"));
}

} // namespace
} // namespace modules

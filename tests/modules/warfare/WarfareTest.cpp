/*
 * Delivers schedule and pairing messages to the registered commands and then asks the rules what
 * the hero may do at a given moment. The handlers fill shared stores, which the rules read
 * together with the hero's level and ingots and the current date. A test therefore delivers its
 * messages first, sets the clock next and asks last. Schedule times count seconds, whereas the
 * clock counts milliseconds.
 */
#include "config/CommonData.h"
#include "modules/FeatureTest.h"
#include "modules/warfare/WarfareLogic.h"
#include "modules/warfare/WarfareNetAction.h"
#include "stores/CustomPools.h"
#include "stores/WarRoles.h"
#include "stores/WarfareCommon.h"

namespace modules::warfare {
namespace {

using config::CommonData;
using net::Protocol;
using testing::ElementsAre;
using testing::IsEmpty;

struct WarfareTest : FeatureTest {
    static constexpr uint32_t begin = 1'600'000'000, signUpEnd = begin + 1800, end = begin + 3600;
    static constexpr int32_t ALL = 1001, OWN = 1002;

    WarfareTest() {
        // The commands have to be registered before a test receives its first message. The round
        // count is static, so a value left by an earlier test would make the first round here look
        // like a change.
        WarfareNetAction::addCommands(*app);
        hero().level = 30;
        stores::WarfarePools::roundCount = 0;
    }

    static void receiveInfo(uint32_t result = 0) {
        receive<net::WarfareInfoReceVo>(Protocol::MSG_WARFARE_INFO, [=](auto& vo) {
            vo.sAction = 1001;
            vo.sResult = result;
            vo.nSignUpBegTime = begin;
            vo.nSignUpEndTime = signUpEnd;
            vo.nFightEndTime = end;
            vo.sNeedLev = 30;
            vo.sVoteLev = 20;
        });
    }

    // Two pairings, whose ids are the page's number followed by 0 and 1.
    static void receiveGroups(int32_t action, int32_t round, int32_t page) {
        receive<net::WarfareGroupReceVo>(Protocol::MSG_WARFARE_GROUP, [=](auto& vo) {
            vo.action = action;
            vo.fightCount = round;
            vo.page = page;
            vo.pageCount = 4;
            for (int32_t i = 0; i < 4; ++i) {
                vo.players.push_back(platform::make<net::WarfarePlayerVo>());
                vo.players.back()->warId = page * 10 + i / 2;
                vo.players.back()->userId = page * 100 + i;
            }
        });
    }

    static auto& groups() { return stores::CustomPools::warfarePools().groups; }
    static int32_t remindWith(int64_t millisecondsLeft) {
        // The product needs 64 bits, because 1.6 billion seconds times 1000 does not fit in 32. A
        // negative argument puts the clock past the end of sign-up.
        CommonData::systemDate = signUpEnd * int64_t(1000) - millisecondsLeft;
        return WarfareLogic::judgeQuickSignIn();
    }
};

TEST_F(WarfareTest, RefusesSilentlyWithoutAScheduleAndThenByLevelBeforeIngots) {
    receiveInfo(1);
    EXPECT_FALSE(WarfareLogic::isCanSignIn(true) || WarfareLogic::isCanVote());
    EXPECT_THAT(hints(), IsEmpty());

    receiveInfo();
    hero().level = 19;
    // Level and ingots are both too low, yet just the level hints appear. At level 20 the vote
    // gets past the level check and fails on 9 ingots; 10 are enough.
    hero().cash = 9;
    EXPECT_FALSE(WarfareLogic::isCanSignIn(true) || WarfareLogic::isCanVote());
    hero().level = 20;
    EXPECT_FALSE(WarfareLogic::isCanVote());
    EXPECT_THAT(hints(), ElementsAre("等级不足,不能报名", "20级以下不能投票", "元宝不足"));
    hero().cash = 10;
    EXPECT_TRUE(WarfareLogic::isCanVote());
}

TEST_F(WarfareTest, ShowsThePairingsFromTheFirstSecondToTheLast) {
    receiveInfo();
    for (const auto& [second, shown] :
         {std::pair{begin - 1, false}, {begin, true}, {end, true}, {end + 1, false}}) {
        // The extra 999 ms show that whole seconds are compared: end plus 999 ms still counts as
        // the last second, while 1 ms before begin is too early.
        CommonData::systemDate = second * int64_t(1000) + 999;
        EXPECT_EQ(WarfareLogic::isCanShowVoteGroup(), shown) << second;
    }
}

TEST_F(WarfareTest, RemindsOnceAMinuteInTheLastFiveMinutes) {
    receiveInfo();
    // The order matters, since a reminder given is remembered. Part minutes round up: 240'001 ms
    // is still minute 5, already announced, so it gives 0, and 179'999 ms is minute 3.
    const std::pair<int64_t, int32_t> steps[] = {{300'001, 0}, {300'000, 5}, {240'001, 0}, {240'000, 4},
                                                 {179'999, 3}, {119'999, 2}, {59'999, 1},  {-1, 0}};
    for (const auto& [left, minutes] : steps) EXPECT_EQ(remindWith(left), minutes) << left;
}

TEST_F(WarfareTest, ANewDayAllowsRemindersAgainEvenIfNoTickFallsOnMidnight) {
    receiveInfo();
    // With 100'000 ms left the reminder for minute 2 would be due, but a count of 5 holds it back.
    stores::WarfareCommon::getInstance().quick.count = 5;
    EXPECT_EQ(remindWith(100'000), 0);
    WarfareLogic::followCalendar();
    EXPECT_THAT(sent(), IsEmpty());

    CommonData::systemDate += 86'400'000;
    WarfareLogic::followCalendar();
    // A second look at the same day must not send the message again.
    WarfareLogic::followCalendar();
    EXPECT_THAT(sent(), ElementsAre("message 2113"));
    EXPECT_EQ(remindWith(100'000), 2);
}

TEST_F(WarfareTest, FilesPairingsByPageAndDropsPagesOutsideTheList) {
    // Page 2 arrives before and after page 1, yet its pairings are filed once and behind those of
    // page 1. Pages 0 and 4 leave nothing.
    for (const int32_t page : {2, 0, 1, 2, 4}) receiveGroups(ALL, 0, page);
    EXPECT_THAT(*groups().ids(), ElementsAre(10, 11, 20, 21));
    EXPECT_EQ(groups().get(21)->player1->userId, 202);
    EXPECT_EQ(groups().get(21)->player2->userId, 203);
}

TEST_F(WarfareTest, ANewRoundReloadsUnlessItComesWithTheFirstPageOfAllPairings) {
    int reloads = 0;
    stores::WarfareLinkManage::updateVoteRes.on(app, [&] { ++reloads; });
    receiveGroups(ALL, 1, 1);
    EXPECT_EQ(reloads, 0);
    // Round 2 arrives on page 2, which asks for a reload and does not file pairings 20 and 21.
    receiveGroups(ALL, 2, 2);
    receiveGroups(OWN, 3, 1);
    EXPECT_EQ(reloads, 2);
    EXPECT_THAT(*groups().ids(), ElementsAre(10, 11));
}

} // namespace
} // namespace modules::warfare

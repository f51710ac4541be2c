/*
 * Checks challenge rules mostly through tables of inputs and expected results handed straight to
 * static functions. Two tests need more: the chapter test first fills the static stage table, and
 * the room test passes a server reply through the client and reads the shared room id afterwards.
 * The duel log is compared after its markup is parsed, so the tests judge the visible text and not
 * the tags.
 */
#include "config/StaticRecords.h"
#include "modules/FeatureTest.h"
#include "modules/challenge/ChallengeMathLogic.h"
#include "modules/challenge/MultiplayerNetLogic.h"
#include "modules/challenge/StoryFbLogic.h"
#include "net/messages/RodeoMessages.h"
#include "platform/text/Markup.h"
#include "stores/MultiplayerPools.h"
#include "widgets/Price.h"

namespace modules::challenge {
namespace {

using ChallengeRulesTest = FeatureTest;

TEST_F(ChallengeRulesTest, EveryRunOfASweepEndsOnceWhicheverTicksAreLeftOut) {
    // A run ends when the time left reaches a multiple of runTime, so the count is the multiples
    // from now up to but not including before: 30 to 0 with runs of 10 passes 20, 10 and 0, hence
    // 3. Leaving out before keeps 360 from counting twice over the ticks 361, 360, 359. A clock
    // that goes up and a run time of zero give 0.
    const struct {
        int32_t before, now, runTime, ended;
    } cases[] = {{540, 539, 180, 0}, {361, 360, 180, 1}, {360, 359, 180, 0},
                 {361, 359, 180, 1}, {1, 0, 180, 1},     {0, 0, 180, 0},
                 {30, 0, 10, 3},     {20, 21, 10, 0},    {5, 0, 0, 0}};
    for (const auto& c : cases)
        EXPECT_EQ(StoryFbLogic::runsEnded(c.before, c.now, c.runTime), c.ended)
            << c.before << " to " << c.now;
}

TEST_F(ChallengeRulesTest, ChaptersAreListedUpToTheNextLockedOne) {
    const std::pair<uint32_t, int32_t> stages[] = {{1, 10}, {1, 20}, {2, 30}, {2, 40}, {3, 50}, {9999, 1}};
    int32_t id = 0;
    for (const auto& [map, level] : stages) {
        const auto row = platform::make<config::StoryStaticVo>();
        row->id = uint32_t(++id);
        row->mapid = map;
        row->limitLevel = level;
        stores::CustomPools::staticData().storyFbCfg.set(id, row);
    }
    // The next chapter is listed once the level meets the highest limit of the one before: 20 for
    // chapter 2, 40 for chapter 3. The open index instead needs the chapter's lowest limit, so
    // level 20 lists chapter 2 but still opens index 0 until 30. Map 9999 stays out although its
    // limit is 1.
    const struct {
        int32_t level;
        std::vector<int32_t> maps;
        int32_t opens;
    } cases[] = {{1, {1}, 0},     {19, {1}, 0},       {20, {1, 2}, 0},
                 {30, {1, 2}, 1}, {40, {1, 2, 3}, 1}, {90, {1, 2, 3}, 2}};
    for (const auto& c : cases) {
        EXPECT_EQ(StoryFbLogic::listedMaps(c.level), c.maps) << c.level;
        EXPECT_EQ(StoryFbLogic::getOpenIndex(c.maps, c.level), c.opens) << c.level;
    }
}

TEST_F(ChallengeRulesTest, PricesAndRightsOfTheLadder) {
    // A started minute is charged whole: 725 seconds are 12 minutes and 5 seconds, so 13.
    for (const auto& [seconds, price] : {std::pair{0, 0}, {1, 1}, {60, 1}, {61, 2}, {725, 13}})
        EXPECT_EQ(widgets::Price::toSkipWait(seconds).amount(), price) << seconds;
    const struct {
        uint32_t own, other;
        bool may;
    } cases[] = {{1, 6, true}, {4, 3, true}, {4, 5, false}, {6, 7, false}, {7, 8, true}};
    for (const auto& c : cases) EXPECT_EQ(ChallengeMathLogic::mayChallenge(c.own, c.other), c.may) << c.own;
    EXPECT_EQ(ChallengeMathLogic::getRodeoAttackMoney(3), 0);
}

TEST_F(ChallengeRulesTest, TheLogTellsEachDuelFromTheHerosSide) {
    // The ranks belong to the attacker. When the hero is attacked and loses to someone rising from
    // 8 to 5, the hero drops to 6, one place behind the new rank.
    const struct {
        bool attacked;
        uint32_t result, oldRank, newRank;
        std::string text;
    } cases[] = {{true, 1, 1, 1, "你挑战了[<b>]，你胜利了，排名不变。"},
                 {true, 1, 9, 4, "你挑战了[<b>]，你胜利了，排名升至4。"},
                 {true, 2, 9, 9, "你挑战了[<b>]，你失败了，排名不变。"},
                 {false, 1, 8, 5, "[<b>]挑战了你，你失败了，排名降至6。"},
                 {false, 2, 8, 8, "[<b>]挑战了你，你胜利了，排名不变。"},
                 {false, 1, 1, 1, "[第一名]挑战了你，你失败了，排名不变。"}};
    for (const auto& c : cases) {
        const auto fight = platform::make<net::RodeoLogVo>();
        (c.attacked ? fight->idUser : fight->idTarget) = HERO;
        // A name that is itself a tag shows up in the parsed text only if the log escapes it.
        fight->szName = fight->szTargetName = "<b>";
        fight->nResult = c.result;
        fight->sOldRank = c.oldRank;
        fight->sNewRank = c.newRank;
        EXPECT_EQ(platform::parseMarkup(ChallengeMathLogic::selfLogText(*fight), {}).text, c.text);
        EXPECT_EQ(ChallengeMathLogic::kingLogText(*fight).empty(), c.result == 2);
    }
}

TEST_F(ChallengeRulesTest, AQuitFromARoomThatIsGoneForgetsIt) {
    const auto refuseQuit = [](int32_t result) {
        MultiplayerNetLogic::quitRoom();
        receive<net::MultipPlayerReceive>(net::Protocol::MSG_MULTIP_PLAYER, [&](auto& vo) {
            vo.action = net::MultiplayerActionType::QUIT_ROOM;
            vo.result = result;
        });
        return stores::MultiplayerPools::roomInfoId;
    };
    stores::MultiplayerPools::roomInfoId = 7;
    EXPECT_EQ(refuseQuit(1), 7u);
    // The first refusal must keep room 7, or this one would have nothing to forget.
    EXPECT_EQ(refuseQuit(8), 0u);
}

} // namespace
} // namespace modules::challenge

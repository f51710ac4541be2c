/*
 * Checks the dice hunt's state, its countdown text and its directions. The state arrives as a
 * server message, so the handlers are added first; the later checks read what it left behind,
 * together with table rows and the shared system date.
 */
#include "modules/puzzle/DiceLogic.h"

#include "app/Features.h"
#include "config/CommonData.h"
#include "modules/ItemTest.h"
#include "modules/puzzle/PuzzleNetLogic.h"
#include "net/messages/RodeoMessages.h"
#include "stores/PuzzleData.h"

namespace modules::puzzle {
namespace {

using DiceLogicTest = ItemTest;

TEST_F(DiceLogicTest, OnlyAStateOfSixValuesOpensTheHunt) {
    addCommands(*app);
    const auto state = [](std::vector<int32_t> values) {
        receive<net::PuzzleReceiveVo>(net::Protocol::PUZZLE_ACTION, [&](auto& vo) {
            vo.action = net::PuzzleActionType::GET_PUZZLE_INFO;
            vo.params.assign(values.begin(), values.end());
        });
    };
    // One value short, the message is ignored and the hunt stays closed.
    state({1, 5, 4, 0, 3});
    EXPECT_FALSE(DiceLogic::ifCanDice());
    EXPECT_THAT(hints(), testing::ElementsAre("地宫未开启"));
    state({1, 5, 4, 1'700'003'905, 3, 63001});
    EXPECT_TRUE(DiceLogic::ifCanDice()) << "the task that the answer names does not count";

    // The date is in milliseconds and the state's fourth value in seconds: 1700003905 - 1700000000
    // leaves 3905, or 65 minutes and 5 seconds.
    config::CommonData::systemDate = 1'700'000'000'000;
    EXPECT_EQ(DiceLogic::getTimeTxt(), "65分05秒后次数+1");
    rowIn(tables().vipConfig, 0).puzzle_count = 3;
    EXPECT_EQ(DiceLogic::getTimeTxt(), "");
    // The date is shared, so it is put back for later tests.
    config::CommonData::systemDate = 0;
}

TEST_F(DiceLogicTest, ACellThatIsNoNeighbourLiesUpwards) {
    // Directions count from 0, so link_id4 is direction 3.
    rowIn(tables().pullzeCfg, 4).link_id4 = 3;
    EXPECT_EQ(DiceLogic::getDirNum(4, 3), 3);
    EXPECT_EQ(DiceLogic::getDirNum(4, 9), 0);
    EXPECT_TRUE(DiceLogic::ifWalkDir(99));
}

} // namespace
} // namespace modules::puzzle

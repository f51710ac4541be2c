/*
 * Feeds server answers about the coin tree into the client and checks the prices, yields and notes
 * derived from them. The answers fill shared data that the logic functions read without arguments,
 * so a test has to answer first and ask afterwards.
 */
#include "modules/FeatureTest.h"
#include "modules/coinsTree/CoinsTreeData.h"
#include "modules/coinsTree/CoinsTreeLogic.h"
#include "modules/coinsTree/CoinsTreeNetLogic.h"
#include "net/messages/SmallActionMessages.h"

namespace modules::coinsTree {
namespace {

using Action = net::CoinsTreeActionType;
using testing::ElementsAre;

struct CoinsTreeTest : FeatureTest {
    CoinsTreeTest() { addCommands(*app); }

    static void answer(uint32_t action, const std::vector<int32_t>& params, int32_t result = 0) {
        receive<net::PlayerSmallActionReceiveVo>(net::Protocol::MSG_COINS_TREE, [&](auto& vo) {
            vo.action = int32_t(action);
            vo.result = result;
            vo.params.assign(params.begin(), params.end());
        });
    }
};

TEST_F(CoinsTreeTest, ShakesGetDearerAndRicher) {
    // One shake costs 2 more than the last, up to 20. Ten at once cost the sum of the next ten
    // single prices: after 5 shakes that is 12 + 14 + 16 + 18 + 20 and five times 20, or 180.
    for (const auto& [shakes, one, ten] :
         {std::array{0, 2, 110}, {1, 4, 128}, {5, 12, 180}, {9, 20, 200}, {40, 20, 200}}) {
        answer(Action::GET_SELF_INFO_RESULT, {0, shakes});
        EXPECT_EQ(CoinsTreeLogic::needCash(), one);
        EXPECT_EQ(CoinsTreeLogic::onceNeedCash(), ten);
    }
    answer(Action::GET_SELF_INFO_RESULT, {0, 3, 2});
    answer(Action::GET_EXP_LEVEL_RESULT, {HERO, 0, 10});
    answer(Action::GET_EXP_LEVEL_RESULT, {HERO + 1, 0, 30}); // a friend's tree
    // The friend's answer came last, but the figures must still rest on the hero's level of 10.
    EXPECT_EQ(CoinsTreeLogic::getCoinsAmount(), 33'000);
    EXPECT_EQ(CoinsTreeLogic::getCoinsOnceAmount(), 380'000);
    EXPECT_EQ(CoinsTreeLogic::getFruitCoins(), 116'000);
    EXPECT_EQ(CoinsTreeLogic::getFruitExp(), 134'000);
}

TEST_F(CoinsTreeTest, NotesWhoseTreeWasWatered) {
    // Only a friend's successful watering is noted. The failure gives a hint, and the hero's own
    // tree is asked for again instead.
    answer(Action::WATERING_RESULT, {5});
    answer(Action::WATERING_RESULT, {6}, 1);
    answer(Action::WATERING_RESULT, {HERO});
    EXPECT_THAT(coinsTreeData().friendWatering, ElementsAre(5));
    EXPECT_THAT(hints(), ElementsAre("操作失败"));
    EXPECT_THAT(lastSent<net::PlayerSmallActionSendVo>().params, ElementsAre(HERO));
}

} // namespace
} // namespace modules::coinsTree

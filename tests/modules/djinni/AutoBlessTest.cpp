/*
 * Checks how the progress of each order is derived from the hero's rank, and when the loop of
 * automatic blesses sends, stops or stays silent. The tests change the rank record or the
 * settings, report a rank change or a server reply, let simulated time pass and look at the
 * messages and at the loop's state.
 */
#include "modules/ItemTest.h"
#include "modules/djinni/DjinniNetAction.h"
#include "modules/djinni/DjinniOrders.h"
#include "stores/FlyRoles.h"

namespace modules::djinni {
namespace {

// The hero stands at the fourth of nine points of the second order.
struct AutoBlessTest : ItemTest {
    AutoBlessTest() {
        for (int32_t order = 1; order <= 3; ++order) {
            rowIn(tables().flyOrderCfg, order).id = uint32_t(order);
            for (int32_t level = 1; level <= 10; ++level) {
                auto& point = rowIn(tables().flyLevCfg, order * 100 + level);
                point.lev = uint32_t(order * 100 + level);
                point.bless_max = 100;
                // The tenth point is the kalpa and is not lit by blessing, which leaves nine to
                // count.
                point.isTrouble = level == 10;
            }
        }
        rank->userId = HERO;
        rank->order = 2;
        rank->level = 4;
        stores::CustomPools::flyRoles().add(rank);
        addCommands(*app);
    }

    // The pool is given this same record, so a change made through the member is visible to the
    // code under test.
    const Ref<net::FlyRoleVo> rank = platform::make<net::FlyRoleVo>();
};

TEST_F(AutoBlessTest, TellsHowFarEachOrderIsLit) {
    EXPECT_EQ(getOrderProgress(1), 1);
    // Orders behind the hero count as complete, with level 9; the one ahead starts at level 1.
    EXPECT_DOUBLE_EQ(getOrderProgress(2), 4.0 / 9);
    EXPECT_EQ((std::array{getOrderLevel(1), getOrderLevel(2), getOrderLevel(3)}), (std::array{9u, 4u, 1u}));
    // An order beyond the table must not lengthen the list, which follows the configured rows.
    rank->order = 7;
    EXPECT_THAT(getOrderIds(), testing::ElementsAre(1, 2, 3));
}

TEST_F(AutoBlessTest, GoesOnUntilThePointChangesOrABlessFails) {
    auto& loop = djinniData().autoBlessing;
    loop.start();
    heroRankChanged(FlyRoleType::BLESS);
    djinniData().isCostItem = true; // counts at the moment of sending
    wait(600);
    EXPECT_EQ(lastSent<net::FlyLunSendVo>().sAction, net::FlyLunSendVo::REQ_FLY_ITEM);
    heroRankChanged(FlyRoleType::LEVEL);
    EXPECT_FALSE(loop.running());

    loop.start();
    receive<net::FlyLunReceVo>(net::Protocol::MSG_FLY_LUN, [](auto& vo) {
        vo.sAction = net::FlyLunReceVo::REC_FLY_ITEM;
        vo.sResult = 1;
    });
    EXPECT_FALSE(loop.running());
}

// The server repeats the rank record at every login, which looks like the answer to a bless.
TEST_F(AutoBlessTest, TheRecordAfterAReconnectionDoesNotResumeTheLoop) {
    djinniData().autoBlessing.start();
    reconnect();
    heroRankChanged(FlyRoleType::BLESS);
    // Far longer than the 600 after which the loop above has sent, so a pending bless would show
    // up.
    wait(2000);
    EXPECT_THAT(sent(), testing::IsEmpty());
}

} // namespace
} // namespace modules::djinni

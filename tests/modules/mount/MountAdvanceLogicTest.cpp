/*
 * Checks when a mount may be blessed or raised, and that automatic blessing stops once its loop
 * has ended. The fixture sets up stages, shop prices, one carried item and a registered mount, and
 * adds the command handlers that take the simulated answers. One test varies money and levels and
 * reads the hints; the other breaks into the wait between two requests.
 */
#include "modules/mount/MountAdvanceLogic.h"

#include "modules/ItemTest.h"
#include "modules/mount/MountData.h"
#include "stores/MountCustomRoles.h"

namespace modules::mount::MountAdvanceLogic {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Each bless takes three items at ten ingots, of which the hero has one.
struct MountAdvanceTest : ItemTest {
    static constexpr int32_t ITEM = 620001, BLESS = 1014;

    MountAdvanceTest() {
        for (auto* table : {&tables().mriageCfg, &tables().immortalCfg})
            for (int32_t level = 1; level <= 2; ++level) {
                auto& stage = rowIn(*table, 661000 + level);
                stage.id = uint32_t(661000 + level);
                stage.level = uint32_t(level);
                stage.itemType = ITEM;
                stage.amount = 3;
            }
        for (auto* table : {&tables().goods, &tables().goodsLimit}) {
            rowIn(*table, 1).itemtype = ITEM;
            rowIn(*table, 1).price = 10;
        }
        // A cost read from this row instead of the next level's would mean 98 items to buy, 980
        // ingots, and the 20 ingots used below would no longer do.
        rowIn(tables().mriageCfg, 661001).amount = 99; // the level that the mount has
        carry(1, ITEM);
        mount->understand = 1;
        stores::CustomPools::mountCustomRols().add(mount);
        addCommands(*app);
    }

    const Ref<config::PetVo> mount = platform::make<config::PetVo>();
};

TEST_F(MountAdvanceTest, OnlyAnAdvanceTakesGiftMoney) {
    // The two missing items cost 20 ingots. An advance accepts 10 of each money, while the other
    // upgrade passes only when cash alone reaches 20.
    hero().ticket = hero().cash = 10;
    EXPECT_TRUE(isCanMountBless(true));
    EXPECT_FALSE(isCanMountImmortal(true));
    hero().cash = 20;
    EXPECT_TRUE(isCanMountImmortal(true));
    mount->understand = mount->djinni = 2;
    // The first call returns false, so the second runs as well and both limit hints appear.
    EXPECT_FALSE(isCanMountBless(true) || isCanMountImmortal(true));
    EXPECT_THAT(hints(), ElementsAre("元宝不足", "祝福已达上限", "飞升等级达上限"));
}

TEST_F(MountAdvanceTest, TheLoopSendsNothingAfterItsEnd) {
    const std::pair<std::function<void()>, size_t> cases[] = {
        {[] {}, 1},
        {cancelAutoBlessing, 0},
        {[this] { reconnect(); }, 0},
        {[] { answerSmallAction(BLESS, {1}, 2); }, 0},
        {[] { hero().cash = 19, answerSmallAction(BLESS, {1}); }, 0},
        {[] { mountData() = {}; }, 0}, // as a logout does
    };
    // No request leaves in the first 400 ms, so each case interrupts a loop that is still waiting.
    // Left alone it sends one request and then needs an answer to go on; 19 ingots are one short
    // of the price.
    for (const auto& [meanwhile, requests] : cases) {
        hero().cash = 20;
        mountData().autoBlessing.start();
        answerSmallAction(BLESS, {1});
        wait(400);
        EXPECT_THAT(sent(), IsEmpty());
        meanwhile();
        wait(2000);
        EXPECT_EQ(sent(), std::vector<std::string>(requests, "small 1014 1"));
    }
}

} // namespace
} // namespace modules::mount::MountAdvanceLogic


/*
 * Checks the conditions for blessing and for the kalpa, the gate of the feature and the texts
 * built from the tables and the server's reply. The constructor gives the hero exactly the level
 * and experience that every point asks for, so lowering one value by 1 makes just that condition
 * fail. Each test then places the hero on a point and compares the hint of the refusing check.
 */
#include "modules/djinni/DjinniLogic.h"

#include "config/StaticRecords.h"
#include "modules/FeatureTest.h"
#include "modules/djinni/DjinniData.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "stores/BagCustomItems.h"
#include "stores/FlyRoles.h"

namespace modules::djinni {
namespace {

using namespace DjinniLogic;
using platform::make;
using stores::CustomPools;
using testing::ElementsAre;

// Two orders of three points, of which the third is the kalpa.
struct DjinniLogicTest : FeatureTest {
    static constexpr int32_t PILL = 623'000;
    config::StaticData& tables = CustomPools::staticData();

    DjinniLogicTest() {
        for (const uint32_t order : {1u, 2u}) {
            const auto row = make<config::FlyOrderCfgVo>();
            row->id = order;
            row->name = "地仙";
            tables.flyOrderCfg.set(order, row);
            for (const uint32_t level : {1u, 2u, 3u}) {
                const auto point = make<config::FlyLevCfgVo>();
                point->lev = order * 100 + level;
                point->isTrouble = level == 3;
                point->bless_max = 100, point->need_exp = 500, point->need_user_lev = 90;
                point->itemType = PILL, point->need_exp_item = 5;
                tables.flyLevCfg.set(point->lev, point);
            }
        }
        const auto pill = make<config::ItemStaticVo>();
        pill->name = "仙丹";
        tables.itemCfg.set(PILL, pill);
        hero().level = 90;
        hero().exp = 500;
    }
    // Adds a fresh record for the same user; the tests rely on the latest call deciding where the
    // hero stands.
    static void stand(uint32_t order, uint32_t level, uint32_t bless = 0) {
        const auto rank = make<net::FlyRoleVo>();
        rank->userId = HERO, rank->order = order, rank->level = level, rank->bless = bless;
        CustomPools::flyRoles().add(rank);
    }
    // The hint of a check that refuses; "yes" when it passes.
    static std::string answerOf(bool (*check)(bool)) {
        if (check(true)) return "yes";
        // An empty answer means the check refused without a hint, as isCanBless does while there
        // is no rank at all.
        const auto told = hints();
        return told.empty() ? "" : told.back();
    }
};

TEST_F(DjinniLogicTest, TheGateNeedsTheLevelAndARank) {
    EXPECT_FALSE(openSystem::OpenSystemLogic::isOpenDjinni());
    // A record with order 0 does not count as a rank. Order 3 does, although the tables end at 2.
    stand(0, 1);
    EXPECT_FALSE(openSystem::OpenSystemLogic::isOpenDjinni());
    stand(3, 1);
    EXPECT_TRUE(openSystem::OpenSystemLogic::isOpenDjinni());
    hero().level = 89;
    EXPECT_FALSE(openSystem::OpenSystemLogic::isOpenDjinni());
}

// Point 2 is the last before the kalpa, so a full bless there fills the order, and in the final
// order it has a hint of its own. On point 3 blessing is refused even at 0, the order counts as
// full, and only there may the kalpa be tried. isCurBlessPoint merely compares the bless with its
// maximum, so it is true at 99 and at 0.
TEST_F(DjinniLogicTest, BlessAndKalpaDependOnThePoint) {
    EXPECT_EQ(answerOf(isCanBless), "");
    const struct {
        uint32_t order, level, bless;
        std::string blessAnswer, kalpaAnswer;
        bool orderFull, filling;
    } cases[] = {{1, 1, 99, "yes", "渡劫等级不足", false, true},
                 {2, 1, 100, "对应级的祝福值已满", "渡劫等级不足", false, false},
                 {1, 2, 100, "对应级的祝福值已满", "渡劫等级不足", true, false},
                 {2, 2, 100, "进阶祝福值已满", "渡劫等级不足", true, false},
                 {1, 3, 0, "对应级的祝福值已满", "yes", true, true}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.order * 100 + c.level);
        stand(c.order, c.level, c.bless);
        EXPECT_EQ(answerOf(isCanBless), c.blessAnswer);
        EXPECT_EQ(answerOf(isCanTestTrouble), c.kalpaAnswer);
        EXPECT_EQ(isOrderBlessFull(), c.orderFull);
        EXPECT_EQ(isCurBlessPoint(c.order, c.level), c.filling);
    }
}

TEST_F(DjinniLogicTest, CostsAreChecked) {
    const auto pills = make<config::ItemVo>();
    pills->id = 1, pills->type = PILL, pills->amount = 2;
    CustomPools::bagCustomItems().addItem(pills);
    stand(1, 1);
    hero().exp = 499;
    EXPECT_EQ(answerOf(isCanBless), "经验不足");
    // From here on blessing is paid in pills, and the 499 experience no longer matters. The
    // setting stays on for the rest of the test.
    djinniData().isCostItem = true;
    EXPECT_EQ(answerOf(isCanBless), "仙丹数量不足");
    pills->amount = 5;
    EXPECT_EQ(answerOf(isCanBless), "yes") << "items need no experience";
    pills->amount = 2;

    hero().exp = 500;
    stand(1, 3);
    EXPECT_EQ(answerOf(isCanTrouble), "仙丹数量不足"); // the mall does not sell them
    const auto goods = make<config::ShopVo>();
    goods->itemtype = PILL, goods->price = 10;
    tables.goods.set(1, goods);
    // The mall would have to supply all five pills, 5 × 10 = 50. The two in the bag are not
    // deducted: for the missing three, 30 would do and 49 would pass.
    hero().cash = 49;
    EXPECT_EQ(answerOf(isCanTrouble), "元宝不足");
    hero().cash = 50;
    EXPECT_EQ(answerOf(isCanTrouble), "yes");
    hero().cash = 0;
    pills->amount = 5;
    EXPECT_EQ(answerOf(isCanTrouble), "yes") << "the bag pays";
    // The level is checked again for both actions, although the pills suffice for the kalpa.
    hero().level = 89;
    EXPECT_EQ(answerOf(isCanTrouble), "人物等级不足");
    stand(1, 1);
    EXPECT_EQ(answerOf(isCanBless), "人物等级不足");
}

TEST_F(DjinniLogicTest, Texts) {
    // Attribute 7 with a value of 250, in hundredths of a percent, is shown as 2.50%.
    tables.flyLevCfg.find(101)->baseattr2 = 7'000'250;
    EXPECT_EQ(platform::parseMarkup(getPropStr(1, 1), {}).text, "增加属性：\n暴击 +2.50%\n\n需要等级：LV 90");
    stand(2, 1);
    EXPECT_THAT(getFlyExpStr(hero()), testing::HasSubstr("[地仙]"));
    // There is no point 301 in the tables, so the needed experience falls back to 0.
    stand(3, 1);
    EXPECT_EQ(getFlyExpStr(hero()), "500/0");

    EXPECT_THAT(getAccumulationProp1(), ElementsAre());
    const auto reply = CustomPools::flyRoles().flyPropVo = make<net::PlayerSmallActionReceiveVo>();
    // Sixteen values where the second list reads further. From position 8 to 14 each value equals
    // its own position, which shows where a text was taken from: the second list uses 8, 9, 10 and
    // then 15, its last two entries lie past the end and become 0%, and the attribute is position
    // 14. The first four are plain numbers, the others hundredths of a percent.
    reply->params.assign({1, 2, 3, 4, 50, 100, 0, 0, 8, 9, 10, 11, 12, 13, 14, 150});
    EXPECT_THAT(getAccumulationProp1(), ElementsAre("1", "2", "3", "4", "0.5%", "1%", "0%", "0%"));
    EXPECT_THAT(getAccumulationProp2(), ElementsAre("0.08%", "0.09%", "0.1%", "1.5%", "0%", "0%"));
    EXPECT_EQ(getAccumulationAtt(), 14u);
}

} // namespace
} // namespace modules::djinni

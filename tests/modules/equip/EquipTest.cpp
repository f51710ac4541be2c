/*
 * Checks the arithmetic of the forge, namely costs, levels, attributes, missing materials and
 * scores, and the handling of its server replies. The fixture holds a sword in the bag as item 1
 * and a worn one as item 2; the tests write the table rows they need and call the formulas by item
 * id. Replies are fed in as messages, and their hints, events and signals are collected and
 * compared.
 */
#include "app/Features.h"
#include "modules/ItemTest.h"
#include "modules/equip/EquipData.h"
#include "modules/equip/EquipFormulaLogic.h"
#include "modules/equip/EquipNetLogic.h"
#include "modules/equip/EquipScoreLogic.h"
#include "net/messages/ItemMessages.h"

namespace modules::equip {

using namespace EquipFormulaLogic;
using testing::ElementsAre;

struct ForgeRulesTest : ItemTest {
    static constexpr int32_t sword = 141'001, better = 141'002, ring = 210'001, iron = 620'001;
    Ref<ItemVo> source = carry(1, sword), target = wear(2, better);

    // The base price of one strengthening. The other sword's price stays unset, so tests that use
    // it set their own.
    ForgeRulesTest() { row(sword).itemAddition1 = 100; }
};

TEST_F(ForgeRulesTest, StrengtheningCostsGrowByLevel) {
    // Each level adds 7%, and the result is cut, not rounded: 100 × 1.07³ is 122.5 and gives 122.
    for (const int64_t cost : {100, 107, 114, 122, 131, 140}) {
        EXPECT_EQ(getQHMoney(1), cost);
        ++source->level;
    }
    source->level = 2;
    // Fractions are kept until the end: 114.49 + 122.50 + 131.08 gives 368, where the cut single
    // prices would add up to 367.
    EXPECT_EQ(getQHOnceMoney(1, 5), 368);
    EXPECT_EQ(getQHOnceMoney(1, 10), 1174);
    EXPECT_GT(getQHOnceMoney(1, 250), INT32_MAX);

    // The target is the highest level the coins reach, but no more than the hero's. From level 2,
    // 500 coins pay the 368 up to 5 but not the 508 up to 6. Exactly 107 buys one level and 106
    // none. An item already above the hero yields the hero's level, 7 for 9.
    const struct {
        int32_t level, heroLevel, coins, target;
    } cases[] = {{2, 40, 500, 5}, {2, 10, 10'000, 10}, {1, 40, 107, 2},
                 {1, 40, 106, 1}, {9, 9, 0, 9},        {9, 7, 0, 7}};
    for (const auto& one : cases) {
        source->level = one.level;
        hero().level = one.heroLevel;
        hero().coins = one.coins;
        EXPECT_EQ(getQHOnceLevel(1), one.target) << one.level << " with " << one.coins;
        EXPECT_EQ(isQHOnceCoins(1), one.target == one.heroLevel);
    }
}

TEST_F(ForgeRulesTest, LevelsCarryOverByTheCoinsSpent) {
    source->level = 10;
    // Ten levels at a base price of 100 have cost about 1381 coins. At 200 that pays for 5 levels,
    // about 1150, but not for 6, about 1430. A new price of 0 gives level 0.
    for (const auto& [newCost, level] : {std::pair(200, 5), {100, 9}, {0, 0}}) {
        row(better).itemAddition1 = newCost;
        EXPECT_EQ(getJHNewLevel(1, better), level);
    }
    target->level = 3;
    // Here the target's own three levels count too: about 1381 + 385 coins at a price of 120 reach
    // level 10, and a hero of level 8 limits it to 8.
    for (const auto& [newCost, heroLevel, level] : {std::tuple(120, 40, 10), {120, 8, 8}, {0, 40, 0}}) {
        row(better).itemAddition1 = newCost;
        hero().level = heroLevel;
        EXPECT_EQ(getJCNewLevel(1, 2), level);
    }

    EXPECT_TRUE(isCanExtends(1, 2));
    EXPECT_FALSE(isCanExtends(1, 9));
    carry(3, ring);
    EXPECT_EQ(isOkExtends(1, 3), "目标装备和原装备应该是同类型的装备");
    // Both conditions now fail, and the level is the one reported, so it is checked before the
    // kind of item.
    row(sword).req_userlevel = 10;
    EXPECT_EQ(isOkExtends(1, 3), "目标装备等级不能小于原装备等级");
}

// The level comes first: 100 grows by 10% for each of three levels to 130, and 20 to 26. A sword's
// colour then multiplies this, by 1.5 at 4 and by 2.5 at 7, while 0 and 3 change nothing. The ring
// comes to 1.6 times its base.
TEST_F(ForgeRulesTest, AttributesGrowWithLevelAndColour) {
    const struct {
        int32_t type, colour, first, second;
    } cases[] = {{sword, 0, 130, 26},
                 {sword, 3, 130, 26},
                 {sword, 4, 195, 39},
                 {sword, 7, 325, 65},
                 {ring, 5, 160, 32}};
    for (const auto& one : cases) {
        auto& type = row(one.type);
        type.itemcolor = one.colour;
        type.itemBase1 = 1'000'100;
        type.itemBase2 = 15'000'020;
        type.initstar = 10;
        type.itemAddition4 = 2;
        EXPECT_EQ(std::pair(getBaseAtt(3, one.type), getBaseAtt(3, one.type, 2)),
                  std::pair(one.first, one.second));
    }
    source->level = 2;
    source->color = 5;
    // Level 3, the one after the item's own, gives 130, and colour 5 doubles it. The row still has
    // colour 7 from the loop and would lead to 325.
    EXPECT_EQ(getQHAddAtt(1), 260) << "the item's own colour counts";

    const auto jewel = record(3, ring);
    jewel->dwJewelryStrengthCount = 1003;
    row(ring).itemAddition1 = 5;
    for (const auto& [option, cash] : {std::pair(0, 0), {1, 8}, {2, 32}, {11, 969}})
        EXPECT_EQ(getJewelryStrongExtrCoin(jewel.get(), option), cash);
}

TEST_F(ForgeRulesTest, MissingMaterialsArePricedByTheMall) {
    auto& recipe = rowIn(tables().peifangtype, 1'000'000 + sword);
    recipe.spenditem1 = iron;
    recipe.spendnum1 = 10;
    recipe.spenditem3 = 620'003; // with a count of 0
    EXPECT_THAT(getJHResource(1), ElementsAre(Material{iron, 10}));
    // Unlike getJHResource, this list keeps the material whose count is 0.
    EXPECT_EQ(getDCResource(1'000'000 + sword).size(), 2u);
    EXPECT_EQ(getJHCash(1), std::nullopt) << "the mall does not sell iron";
    EXPECT_EQ(getDCNeedCash(5), std::nullopt);

    auto& goods = rowIn(tables().goods, 1);
    goods.itemtype = iron;
    goods.shoptype = 1;
    goods.price = 15;
    carry(3, iron, 4);
    // Four of the ten pieces are in the bag, so only six are priced.
    EXPECT_EQ(getJHCash(1), 6 * 15);
    goods.discount = 50;
    // The discount is cut for each piece, 7.5 to 7, before multiplying: 42 and not 45.
    EXPECT_EQ(getJHCash(1), 6 * 7);
    carry(4, iron, 7);
    // 0 means that nothing is missing, which callers must keep apart from an empty result, where
    // no price can be given.
    EXPECT_EQ(getJHCash(1), 0);
}

TEST_F(ForgeRulesTest, TheBadgeCountsTheUsesBeforeTheLock) {
    constexpr int32_t now = 5000;
    // An end in the past or at this very second leaves all 6 uses, even with status 1. Time still
    // to run takes uses away, one for a single second and two for 300. Status 1 before its end
    // shows 0, while 1080 seconds without the lock give no badge at all.
    const struct {
        uint32_t status, end;
        std::optional<int32_t> badge;
    } cases[] = {{0, 0, 6},        {0, now + 300, 4}, {0, now + 1, 5}, {0, now + 1080, {}},
                 {1, now + 10, 0}, {1, now, 6},       {0, now - 1, 6}};
    for (const auto& one : cases)
        EXPECT_EQ(EquipLogic::strengthensLeft({one.status, one.end}, now), one.badge) << one.end;
}

TEST_F(ForgeRulesTest, RepliesGiveHintsAndRefreshes) {
    EquipNetLogic::equipJC(11, 22);
    const auto& request = lastSent<net::BuildEquipSendVo>();
    // The second argument travels as eId and the first as param, so swapping them would exchange
    // the two items.
    EXPECT_EQ(std::tuple(request.action, request.eId, request.param), std::tuple(104, 22, 11));

    addController(*app);
    const auto events =
        platform::make<EventLog>(std::vector<std::string_view>{config::UiEvent::EQUIP_CHANGE_SUCCESS});
    app->addObserver(events);
    std::string signalled;
    EquipLinkManager::updateCZResult.on(events.get(), [&](int32_t first, int32_t second) {
        signalled = "wash " + std::to_string(first) + " " + std::to_string(second);
    });
    EquipLinkManager::respondJewelry.on(events.get(), [&](const net::BuildEquipReceiveVo&, uint32_t page) {
        signalled = "jewelry " + std::to_string(page);
    });
    carry(3, ring);
    // Failures refresh like successes. Code 134 depends on the item: 3 is the ring in the bag and
    // goes to the jewellery page, while the unknown 9 is treated as equipment. Its wash signal
    // needs two entries and is left out with one. Code 62 must have no effect at all.
    const struct {
        int32_t code, itemId;
        std::string hint, effect;
        size_t entries = 2;
    } cases[] = {{63, 1, "强化成功", "equip_change_success"},
                 {64, 1, "强化失败", "equip_change_success"},
                 {74, 400'102, "合成成功", "equip_change_success"},
                 {118, 1, "进化失败", "equip_change_success"},
                 {134, 9, "装备重铸成功", "wash 101 102"},
                 {134, 9, "装备重铸成功", "", 1},
                 {134, 3, "饰品重铸成功", "jewelry 31"},
                 {143, 3, "饰品强化失败", ""},
                 {148, 3, "饰品分解成功", "jewelry 32"},
                 {62, 1, "", ""}};
    for (const auto& one : cases) {
        receive<net::BuildEquipReceiveVo>(net::Protocol::MSG_EQUIP, [&](auto& vo) {
            vo.action = one.code;
            vo.eId = one.itemId;
            vo.items = {{101, 0}, {102, 0}};
            vo.items.resize(one.entries);
        });
        // Taking the signal also clears it, so a case without one cannot inherit the text of the
        // case before.
        std::string hinted, effect = std::exchange(signalled, "");
        for (const std::string& text : hints()) hinted += text;
        for (const std::string& event : events->take()) effect += event;
        EXPECT_EQ(std::pair(hinted, effect), std::pair(one.hint, one.effect)) << one.code;
    }
}

TEST_F(ForgeRulesTest, NamesWhatWasMade) {
    addController(*app);
    row(sword).name = "青锋";
    row(better).name = "紫电";
    // The reply carries only a code here, so the name in the hint has to come from the request
    // still waiting for its answer.
    const auto answer = [](int32_t code) {
        receive<net::BuildEquipReceiveVo>(net::Protocol::MSG_EQUIP, [&](auto& vo) { vo.action = code; });
    };
    EquipNetLogic::equipDC(sword, 1);
    EquipNetLogic::equipDC(better, 1); // not before the first is answered
    answer(6);
    EquipNetLogic::equipDC(better, 1);
    answer(7);
    EXPECT_THAT(hints(), ElementsAre("青锋 打造成功", "装备打造失败"));
}

TEST_F(ForgeRulesTest, TheScoreAddsAttributeGemsAndSuit) {
    auto& suit = rowIn(tables().suitCfg, 1);
    suit.count = 6;
    suit.ceaaId1 = 1'002'000;
    suit.ceaaId3 = 15'006'000;
    row(400'101).itemBase1 = 16'006'000;
    row(sword).itemBase1 = 1'009'000;
    const auto item = record(1, sword);
    item->stones = {400'101, 88'888, 99'999, 0};
    // The attribute gives 9000 × 0.08 = 720 and the gem 270. Open, closed and empty sockets add
    // nothing.
    EXPECT_EQ(EquipScoreLogic::getItemScore(*item), 720u + 270);
    row(sword).suit_id = 1;
    // One piece brings only a sixth of the suit's value, as count is 6; the first attribute alone
    // would otherwise add 160.
    EXPECT_EQ(EquipScoreLogic::getItemScore(*item), 720u + 270 + 37);
    // A suit with a count of 0 adds nothing instead of being divided by.
    suit.count = 0;
    row(sword).itemBase1 = 36'000'009; // an attribute without a weight
    EXPECT_EQ(EquipScoreLogic::getItemScore(*item), 270u);
    EXPECT_EQ(EquipScoreLogic::getItemScore(*record(2, 400'101)), 0u);

    suit.ceaaId1 = 7'000'250;
    suit.ceaaId3 = 39'001'500;
    using Bonus = SuitLogic::Bonus;
    // The second attribute is unset and left out, but the third keeps its number 3. Attribute 7 is
    // shown as a percentage, 39 as a plain number.
    EXPECT_THAT(SuitLogic::getAttArr(suit),
                ElementsAre(Bonus{1, "暴击", "2.5%"}, Bonus{3, "暴击伤害", "1500"}));
}

} // namespace modules::equip

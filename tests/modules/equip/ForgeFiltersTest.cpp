/*
 * Checks which items the forging lists offer and what jewelry work needs. Items go into the bag
 * with carry or onto the hero with wear, under ids chosen by the test, and config rows are edited
 * in place before the filters are asked. The filters also depend on shared state: the selection
 * held by equipData, and the hero's sex and level. Most expectations therefore depend on the order
 * of the steps before them.
 */
#include "config/StaticLookups.h"
#include "modules/ItemTest.h"
#include "modules/equip/EquipData.h"
#include "modules/equip/EquipFilterLogic.h"
#include "modules/equip/JewelryLogic.h"

namespace modules::equip {

using namespace EquipFilterLogic;
using config::ItemConfig;
using EquipFormulaLogic::Material;
using testing::ElementsAre;
using testing::IsEmpty;

struct ForgeFiltersTest : ItemTest {
    static constexpr int32_t sword = 141'001, staff = 142'001, helmet = 130'001, ring = 210'001,
                             ruby = 400'101;
};

TEST_F(ForgeFiltersTest, ListsWornItemsFirstAndJewelryOnlyForGems) {
    carry(1, helmet);
    carry(2, ring);
    carry(3, ruby);
    carry(4, 420'101);
    wear(5, sword);
    // The lists hold item ids, not types. Worn item 5 comes before item 1 although it was added
    // last, and ring 2 appears only in the socket and jewelry lists.
    EXPECT_THAT(getQHData(), ElementsAre(5, 1));
    EXPECT_THAT(getSocketData(), ElementsAre(5, 1, 2));
    EXPECT_THAT(getJewelryArr(), ElementsAre(2));
    EXPECT_THAT(getStoneArr(), ElementsAre(3, 4));
    EXPECT_THAT(getAttackStone(), ElementsAre(3));
}

TEST_F(ForgeFiltersTest, UpgradeNeedsRecipeLevelAndRank) {
    const auto item = carry(1, sword);
    EXPECT_FALSE(isCanJH(*item));
    // The recipe is keyed by 1'000'000 plus the item type, here 1'141'001. Its craftlev of 5
    // refuses level 4 and accepts level 5.
    auto& recipe = rowIn(tables().peifangtype, 1'000'000 + sword);
    recipe.craftlev = 5;
    recipe.getitem1 = staff;
    item->level = 4;
    EXPECT_FALSE(isCanJH(*item));
    item->level = 5;
    EXPECT_TRUE(isCanJH(*item));
    EXPECT_FALSE(isCanSJ(*item));
    // The rank is checked on the recipe's product, so changing the staff's row blocks the sword.
    row(staff).req_joblevel = 1;
    EXPECT_FALSE(isCanJH(*item));
}

TEST_F(ForgeFiltersTest, InheritFilterFollowsTheFilledSlots) {
    const auto low = carry(1, sword), high = carry(2, staff), other = carry(3, helmet);
    row(staff).req_userlevel = 10;
    const struct {
        int32_t source, target;
        std::vector<bool> enabled;
    } cases[] = {{0, 0, {true, true, true}},
                 {2, 0, {false, true, false}},
                 {0, 2, {true, true, false}},
                 {1, 2, {false, false, false}}};
    for (const auto& one : cases) {
        // Both slots are set on each pass, so no case inherits the previous choice. With source 2
        // alone only item 2 stays enabled; with target 2 alone the helmet drops out.
        equipData().extend1Id = one.source;
        equipData().extend2Id = one.target;
        EXPECT_EQ((std::vector{isCanJC(*low), isCanJC(*high), isCanJC(*other)}), one.enabled) << one.source;
    }
}

TEST_F(ForgeFiltersTest, GemNeedsAnOpenSocketAndAnotherKind) {
    const auto item = wear(1, sword), sameKind = carry(2, ruby + 1), otherKind = carry(3, 410'101);
    item->stones = {ruby, ItemConfig::OPEN_STONE};
    EXPECT_FALSE(isCanXQ(*otherKind));
    // The gem filter looks at the selected item, so the open socket counts only from here on.
    equipData().curEquipId = 1;
    EXPECT_TRUE(isCanXQ(*otherKind));
    EXPECT_FALSE(isCanXQ(*sameKind));
    // The ruby's kind no longer matters here: without an open socket even the other kind is
    // refused.
    item->stones = {ruby, ItemConfig::CLOSE_STONE};
    EXPECT_FALSE(isCanXQ(*otherKind));
}

TEST_F(ForgeFiltersTest, RecipesFollowTheHerosSexAndLevel) {
    for (const auto& [key, level] : {std::pair(sword, 10), {staff, 10}, {sword + 1, 50}, {sword + 2, 0}}) {
        auto& recipe = rowIn(tables().peifangtype, key);
        recipe.dcLevel = recipe.openLevel = level;
    }
    hero().sex = 0;
    hero().level = 49;
    EXPECT_THAT(DcFilterLogic::getDcConfigList(4), ElementsAre(10));
    EXPECT_THAT(DcFilterLogic::getDcConfigList(3), IsEmpty());
    hero().level = 50;
    EXPECT_THAT(DcFilterLogic::getDcConfigList(4), ElementsAre(10, 50));
    EXPECT_THAT(DcFilterLogic::getDcListItems(4, 10), ElementsAre(sword));
    hero().sex = 1;
    EXPECT_THAT(DcFilterLogic::getDcListItems(4, 10), ElementsAre(staff));
}

TEST_F(ForgeFiltersTest, ExtraChanceDropsToTheCheapestCertainOption) {
    // At 85, option 2 is enough and replaces 5, but a chosen 1 is not raised to 2. At 98 no option
    // is kept.
    for (const auto& [base, chosen, kept] :
         {std::tuple(95, 3, 1), {98, 5, 0}, {50, 3, 3}, {85, 5, 2}, {85, 1, 1}, {0, 12, 12}})
        EXPECT_EQ(JewelryLogic::getRealJewelryType(base, chosen), kept) << base;
}

TEST_F(ForgeFiltersTest, StarChargesThreeMaterialsAtFullPrice) {
    const auto jewel = carry(1, ring);
    EXPECT_THAT(JewelryLogic::starMaterials(*jewel), IsEmpty());
    EXPECT_EQ(JewelryLogic::baseRate(*jewel), 0);
    // Type 99 gets no row and is left out of the result. Type 14 has one, yet as fourth entry it
    // is not read.
    for (const int32_t type : {11, 12, 13, 14}) row(type);
    rowIn(tables().jewelryCfg, ring).strongLev0 = "11*3_12*1_99*1_14*1";
    const auto materials = JewelryLogic::starMaterials(*jewel);
    EXPECT_THAT(materials, ElementsAre(Material{11, 3}, Material{12, 1}));
    EXPECT_EQ(JewelryLogic::fullPriceOfMissing(materials), std::nullopt);

    carry(2, 11);
    for (const auto& [type, price] : {std::pair(11, 10), {12, 30}}) {
        auto& goods = rowIn(tables().goods, type);
        goods.itemtype = type;
        goods.price = price;
        goods.discount = 50;
    }
    // One of the three pieces of 11 is carried, so 2 * 10 + 1 * 30 = 50; the discount plays no
    // part.
    EXPECT_EQ(JewelryLogic::fullPriceOfMissing(materials), 50);
}

TEST_F(ForgeFiltersTest, JewelWithGemOrWornCannotBeResolved) {
    const auto loose = carry(1, ring), worn = wear(2, ring);
    EXPECT_TRUE(JewelryLogic::isCanResolve(*loose));
    EXPECT_EQ(JewelryLogic::resolveRefusal(*worn), "已装备饰品，不可分解");
    loose->stones = {ruby};
    EXPECT_EQ(JewelryLogic::resolveRefusal(*loose), "饰品镶嵌了宝石，不可分解");
}

} // namespace modules::equip

/*
 * Checks the helpers that turn items and money into text, kinds, positions and expiry. They are
 * static and take what they need from the shared stores, the static tables and the server's clock,
 * so a test first fills those and then compares the answers. Since this state is global, the
 * fixture empties it after each test.
 */
#include "stores/ItemHelpers.h"

#include "config/CommonData.h"
#include "config/StaticRecords.h"
#include "stores/BagCustomItems.h"
#include "stores/CustomPools.h"
#include "stores/CustomRoles.h"
#include "stores/StoreLimitItems.h"
#include "stores/UnityCustonRoles.h"

#include <gtest/gtest.h>

using namespace stores;
using platform::make;

namespace {

struct ItemHelpersTest : testing::Test {
    config::StaticData& data = CustomPools::staticData();

    // The tables are overwritten in place with empty ones, because data refers to the shared
    // object and not to a copy. Skipping a step would let rows, items or the clock reach the next
    // test.
    ~ItemHelpersTest() override {
        CustomPools::clearResetData();
        config::CommonData::dispose();
        data.copyFieldsFrom(*make<config::StaticData>());
    }
    static Ref<ItemVo> item(int32_t id, int32_t type, int32_t amount = 1, int32_t position = 47) {
        const auto vo = make<ItemVo>();
        vo->id = id, vo->type = type, vo->amount = amount, vo->position = position;
        return vo;
    }
};

TEST_F(ItemHelpersTest, TellHowMuchTheHeroHas) {
    EXPECT_EQ(ItemUtil::getNumByType(2), "0铜币"); // nobody is logged in
    EXPECT_EQ(ItemUtil::getNumByType(3), "0帮贡"); // he has no guild

    const auto hero = make<PlayerVo>();
    // Coins are shortened to units of ten thousand: 2'500'000 becomes 250万.
    hero->id = 1'000'001, hero->coins = 2'500'000, hero->cash = 7;
    CustomPools::customRoles().setHero(hero);
    CustomPools::unityCustomRoles().unityInfo = make<net::GetUnityInfoReceiveVo>();
    CustomPools::unityCustomRoles().unityInfo->proffer = 30;
    // This is more than a signed 32-bit number can hold, so the score must stay wide all the way
    // into the text.
    StoreLimitItems::getInstance().moneyScore = 4'000'000'000;
    const auto herb = make<config::ItemStaticVo>();
    herb->name = "还魂丹";
    data.itemCfg.set(300'100, herb);
    // Two stacks of one type are added up: 5 + 7 = 12.
    CustomPools::bagCustomItems().add(item(1, 300'100, 5));
    CustomPools::bagCustomItems().add(item(2, 300'100, 7));

    // Type 99 is neither a known currency nor in the item table, so its text is empty.
    const std::pair<int32_t, const char*> cases[] = {
        {2, "250万铜币"},          {3, "30帮贡"}, {5, "7元宝"}, {8, "4000000000积分"},
        {300'100, "12 个 还魂丹"}, {99, ""}};
    for (const auto& [type, text] : cases) EXPECT_EQ(ItemUtil::getNumByType(type), text) << type;
    // Exactly one million is still written in full.
    EXPECT_EQ(MoneyUtils::coinsChange(1'000'000), "1000000");

    CustomPools::clearResetData();
    // The reset empties the bag but keeps the static tables, so the name is still found.
    EXPECT_EQ(ItemUtil::getNumByType(300'100), "0 个 还魂丹");
    EXPECT_EQ(ItemUtil::getNumByType(8), "0积分");
}

TEST_F(ItemHelpersTest, KindsAndPositionsFollowFromTheType) {
    // Worn items are looked up by id here, but two items cannot share position 11, so id 5 is gone
    // once id 6 is added.
    CustomPools::roleCustomsItmes().add(item(5, 210'001, 1, 11));
    CustomPools::roleCustomsItmes().add(item(6, 210'002, 1, 11)); // takes its place
    EXPECT_FALSE(ItemSortUtil::isItemJewelryById(5));
    EXPECT_TRUE(ItemSortUtil::isItemJewelryById(6));
    EXPECT_TRUE(ItemSortUtil::isEquip(210'002));
    EXPECT_EQ(ItemSortUtil::getEquipPos(210'002), 11);

    // Every item has level 3. The first two types show that level, the next two show the number at
    // the end of their type, and -1 stands for no number at all.
    const std::tuple<int32_t, int32_t> cases[] = {
        {140'007, 3}, {670'001, 3}, {400'012, 12}, {600'005, 5}, {300'001, -1}};
    for (const auto& [type, number] : cases) {
        const auto vo = item(1, type);
        vo->level = 3;
        EXPECT_EQ(ItemUtil::rightTopNum(*vo).value_or(-1), number) << type;
    }

    // Money among the prizes: coins, gift money, ingots, mentor points.
    for (const auto& [money, type] : {std::pair(2, 350'004), {4, 350'005}, {5, 350'006}, {7, 510'050}})
        EXPECT_EQ(ItemUtil::moneyToItem(1, money)->type, type);
}

TEST_F(ItemHelpersTest, ValuesAreWrittenByTheirKind) {
    // Types 5 and 7 count hundredths of a percent. -5 is the hard case: dividing by 100 gives 0
    // and loses the sign, which must still be written.
    const std::tuple<int32_t, int32_t, const char*> values[] = {
        {1, 250, "250"}, {7, 250, "2.50%"}, {5, 5, "0.05%"}, {5, 1234, "12.34%"}, {5, -5, "-0.05%"}};
    for (const auto& [type, value, text] : values)
        EXPECT_EQ(EquipUtil::getEquipValueString(type, value), text);

    const auto effect = [this](int32_t id, const char* name, const char* des, int32_t value, int32_t type) {
        const auto row = make<config::EquipEffectVo>();
        row->name = name, row->des = des, row->value = value, row->valueType = type;
        data.equipEffect.set(id, row);
    };
    // The value replaces the @1@ mark, and trailing zeros are cut: 150 becomes 1.5%.
    effect(301, "吸血一", "恢复@1@生命", 150, 1);
    // A row without a description borrows that of the first row in its series, 301, but puts in
    // its own value.
    effect(302, "吸血二", "", 200, 1);
    // There is no row 401 to borrow from, so nothing follows the colon.
    effect(402, "护盾", "", 20, 0);
    EXPECT_EQ(EquipUtil::getEquipEffectString(301), "吸血一：恢复1.5%生命");
    EXPECT_EQ(EquipUtil::getEquipEffectString(302), "吸血二：恢复2%生命");
    EXPECT_EQ(EquipUtil::getEquipEffectString(402), "护盾：");
    EXPECT_EQ(EquipUtil::getEquipEffectString(999), "");
}

TEST_F(ItemHelpersTest, ItemsExpireByTheServersClock) {
    const auto vo = item(1, 300'100);
    // Lifetimes are in seconds and the clock in milliseconds, so 1000 expires exactly at
    // 1'000'000. A lifetime of 0 means that the item does not expire.
    vo->lifeTime = 1000;
    EXPECT_FALSE(ItemUtil::isTimeOut(*vo)); // the time is not known yet
    config::CommonData::systemDate = 999'999;
    EXPECT_FALSE(ItemUtil::isTimeOut(*vo));
    config::CommonData::systemDate = 1'000'000;
    EXPECT_TRUE(ItemUtil::isTimeOut(*vo));
    vo->lifeTime = 0;
    EXPECT_FALSE(ItemUtil::isTimeOut(*vo));
}

} // namespace

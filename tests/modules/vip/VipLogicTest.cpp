/*
 * Tests how gifts, privileges and claim codes follow from the rows of a configuration table, the
 * hero's points and two bit masks.
 */
#include "modules/vip/VipLogic.h"

#include "modules/ItemTest.h"
#include "modules/vip/VipData.h"
#include "modules/vip/VipNetLogic.h"

namespace modules::vip::VipLogic {
namespace {

using testing::ElementsAre;
using VipTest = ItemTest;

TEST_F(VipTest, ReadsGiftsAndPrivilegesFromTheTable) {
    for (int32_t level = 0; level <= 2; ++level) {
        auto& row = rowIn(tables().vipConfig, level);
        row.level = level;
        row.maxexp = 100 * level;
        row.dayPrize1 = row.dayPrize2 = row.dayPrize3 = "0";
    }
    auto& second = rowIn(tables().vipConfig, 2);
    second.vipPrize1 = "500101*5";
    // An entry without a * and a count is still listed, with amount 0.
    second.vipPrize3 = "610001";
    second.dayPrize2 = "";
    // Row 2 asks for 200 points, so 199 leave 1 to go.
    hero().vip = 199;
    EXPECT_EQ(getNextLevelSub(vip()), 1u);
    EXPECT_THAT(getVipLevelAward(2), ElementsAre(Prize{500101, 5}, Prize{610001, 0}));
    EXPECT_THAT(getVipDayAwardList(), ElementsAre(2));
    EXPECT_TRUE(isQHNoCD());
    second.enhancequipnocd = 1;
    EXPECT_FALSE(isQHNoCD());
}

TEST_F(VipTest, EachGiftHasItsBitAndItsCode) {
    // Level 3 is bit 2 of one mask and bit 10 of the other. Bit 31 must not be taken for any level
    // from 0 to 10, level 0 included.
    vipData() = {.vipLevelGiftState = 1u << 2 | 1u << 31, .vipGiftState = 1u << 10};
    for (int32_t level = 0; level <= 10; ++level) {
        EXPECT_EQ(vipLevelGiftIsGet(level), level == 3);
        EXPECT_EQ(vipDayGiftIsGet(level), level == 3);
    }
    // One script serves both gifts: the level gift sends 3 as it is, the daily one adds 10 and
    // sends 13.
    VipNetLogic::getLevelAward(3);
    VipNetLogic::getDayAward(3);
    EXPECT_THAT(sent(), ElementsAre("script 1205 3", "script 1205 13"));
}

} // namespace
} // namespace modules::vip::VipLogic

/*
 * Checks that a range survives its conversion to a slider position and back, and when automatic
 * play hints that potions are short. The potion check reads hero, settings and clock, all shared
 * state that must be set before the call.
 */
#include "../FeatureTest.h"
#include "config/CommonData.h"
#include "modules/autoPlay/AutoLogic.h"
#include "modules/autoPlay/AutoPlayLogic.h"
#include "stores/AutoPlayCustomObj.h"

namespace modules::autoPlay {
namespace {

TEST(AutoLogicTest, EveryRangeSurvivesTheSlider) {
    // The position is rounded to two decimals on the way, so neighbouring ranges must not fall on
    // the same hundredth.
    for (int32_t range = AutoLogic::MIN; range <= AutoLogic::MAX; ++range)
        EXPECT_EQ(AutoLogic::changePosToRange(std::round(AutoLogic::changeRangeToPos(range) * 100) / 100),
                  range);
    EXPECT_EQ(AutoLogic::changeRangeToPos(0), 0);
    EXPECT_EQ(AutoLogic::getRangeTxt(0.97), "24码");
}

// The packs are empty, so a hint shows whenever a potion is wanted.
TEST_F(FeatureTest, PotionsAreWantedBelowTheThresholdAtEverySixthSecond) {
    // 499 of 1000 is below the threshold of 0.5, 500 is not. 13 is no multiple of six. A maximum
    // of 0 and a dead hero want nothing.
    const struct {
        uint32_t hp, maxHp;
        int64_t second;
        bool wanted;
    } cases[] = {{499, 1000, 18, true},
                 {500, 1000, 18, false},
                 {499, 1000, 13, false},
                 {1, 0, 18, false},
                 {0, 1000, 18, false}};
    auto& settings = *stores::AutoPlayCustomObj::getInstance().saveVo;
    settings.redNum = 0.5;
    settings.blueNum = 0.4;
    hero().maxMp = 0;
    for (const auto& [hp, maxHp, second, wanted] : cases) {
        hero().hp = hp;
        hero().maxHp = maxHp;
        config::CommonData::systemDate = second * 1000;
        AutoPlayLogic::useDrugOnHeart();
        EXPECT_EQ(hints(), std::vector<std::string>(wanted, "血药储量不足")) << hp << " at " << second;
    }
    // The clock still stands at second 18 and 399 of 1000 is below 0.4, so neither explains the
    // silence: the filled mana bag does.
    hero().hp = hero().maxMp = 1000;
    hero().mp = 399;
    hero().curMpBag = 9000; // mana needs no health pack
    AutoPlayLogic::useDrugOnHeart();
    EXPECT_EQ(hints(), std::vector<std::string>());
}

} // namespace
} // namespace modules::autoPlay

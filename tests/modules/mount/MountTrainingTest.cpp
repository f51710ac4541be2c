/*
 * Checks the training formulas, the bless pages and the expiry text of mounts. The tests call the
 * formula functions directly and compare costs, experience and texts with fixed values. Money is
 * read from the hero, so the payment checks set it first.
 */
#include "modules/FeatureTest.h"
#include "modules/mount/MountForms.h"
#include "modules/mount/MountFormulaLogic.h"
#include "platform/core/Clock.h"

namespace modules::mount {
namespace {

using namespace MountFormulaLogic;
using MountTrainingTest = FeatureTest;

TEST_F(MountTrainingTest, EachModeHasItsCostAndExperience) {
    const struct {
        bool fiftyFold, withIngots;
        int32_t number;
        int64_t cost, atLevel1, atLevel10;
    } cases[] = {{false, false, 1, 50'000, 421, 1600},
                 {false, true, 2, 10, 463, 1760},
                 {true, true, 3, 500, 23'155, 88'000},
                 {true, false, 4, 2'500'000, 21'050, 80'000}};
    // Ingots add a tenth and the fiftyfold modes multiply before rounding: 421 * 1.1 * 50 is
    // 23155, whereas rounding to 463 first would give 23150.
    for (const auto& expected : cases) {
        const TrainMode mode = modeOf(expected.fiftyFold, expected.withIngots);
        EXPECT_EQ(int32_t(mode), expected.number);
        EXPECT_EQ(cost(mode).amount(), expected.cost);
        EXPECT_EQ(experience(mode, 1), expected.atLevel1);
        EXPECT_EQ(experience(mode, 10), expected.atLevel10);
    }
    // Both kinds of money count together: 4 + 6 pays the 10 of a single training exactly.
    hero().ticket = 4;
    hero().cash = 6;
    EXPECT_TRUE(canPay(TrainMode::ingots));
    EXPECT_FALSE(canPay(TrainMode::fiftyIngots));
    EXPECT_EQ(getClearTimeCost(60).amount(), 1);
    // Each begun 60 counts in full, so 61 already costs 2.
    EXPECT_EQ(getClearTimeCost(61).amount(), 2);
}

TEST_F(MountTrainingTest, MissingRowsLeaveTheBlessPagesCleared) {
    const auto mount = platform::make<config::PetVo>();
    mount->understand = 2;
    for (const BlessKind kind : {BlessKind::advance, BlessKind::flyUp}) {
        // Without a stage row the target is null, yet the current bonuses still read as zeros and
        // the next ones stay blank.
        const BlessProgress progress = blessProgress(mount.get(), kind);
        EXPECT_EQ(progress.target, nullptr);
        EXPECT_EQ(progress.currentBonuses[4], "攻击强化：0");
        EXPECT_EQ(progress.nextBonuses[0], "");
    }
}

TEST_F(MountTrainingTest, ExpiryIsADateOrForever) {
    // Months count from 0, so 2 prints as 03; the division turns milliseconds into the seconds
    // that expiryText takes.
    const auto moment = uint32_t(platform::epochOf({2015, 2, 5, 0, 8, 7, 0, 0}) / 1000);
    EXPECT_EQ(expiryText(moment), "过期时间：2015年03月5日08点07分");
    EXPECT_EQ(expiryText(2'000'000'000), "永久");
}

} // namespace
} // namespace modules::mount

/*
 * Walks the shared step cursor of a card battle through two queued steps and then checks that
 * clearing the pool also resets the cursor's running flag.
 */
#include "modules/cardDream/DreamPokerCommon.h"

#include "app/Features.h"
#include "modules/FeatureTest.h"
#include "stores/PokerDreamRoles.h"

namespace modules::cardDream {
namespace {

using DreamPokerCommonTest = FeatureTest;

TEST_F(DreamPokerCommonTest, WalksTheStepsAndStartsAfreshWithEachBattle) {
    addCommands(*app);
    auto& dream = stores::CustomPools::pokerDreamRoles();
    auto& common = DreamPokerCommon::getInstance();
    EXPECT_EQ(common.stepVo(), nullptr);
    EXPECT_EQ(common.endStepVo(), nullptr);
    for (int step = 0; step < 2; ++step) dream.addStep(platform::make<net::PokerStepVo>());
    common.stepComplete();
    // One of two steps is done, so the current step is now the last.
    EXPECT_EQ(common.stepVo(), common.endStepVo());
    common.stepComplete();
    EXPECT_EQ(common.stepVo(), nullptr);

    common.isSteping = true;
    dream.clear();
    EXPECT_FALSE(common.isSteping);
}

} // namespace
} // namespace modules::cardDream

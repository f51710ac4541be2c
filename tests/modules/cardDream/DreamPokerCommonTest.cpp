#include "modules/cardDream/DreamPokerCommon.h"

#include "modules/FeatureTest.h"
#include "stores/PokerDreamRoles.h"

namespace modules::cardDream {
namespace {

using DreamPokerCommonTest = FeatureTest;

TEST_F(DreamPokerCommonTest, WalksTheStepsAndStartsAfreshWithEachBattle) {
    addCommands(*app);
    auto& dream = stores::CustomPools::pokerDreamRoles();
    auto& common = DreamPokerCommon::getInstance();
    EXPECT_TRUE(common.isFighted());
    EXPECT_EQ(common.endStepVo(), nullptr);
    for (int step = 0; step < 2; ++step) dream.addStep(platform::make<net::PokerStepVo>());
    common.stepComplete();
    EXPECT_EQ(common.stepVo(), common.endStepVo());
    common.stepComplete();
    EXPECT_TRUE(common.isFighted());

    for (const int32_t id : {4, 5, 4}) common.addHelper(id);
    EXPECT_THAT(*common.helperIds(), testing::ElementsAre(4, 5));
    dream.clear();
    EXPECT_EQ(common.helperIds().size(), 0);
}

} // namespace
} // namespace modules::cardDream

/*
 * Checks when a story stage may be entered, swept, meditated on or bought more entries for. The
 * fixture registers one stage and one VIP row in the shared pools, and the tests then change those
 * same objects in place, so a new state takes effect without registering again. Refusals are
 * checked by their return value and by the hint shown to the player. The last test goes through
 * the sweep timer and the shield that blocks other features while it runs.
 */
#include "modules/challenge/StoryFbLogic.h"

#include "config/StaticRecords.h"
#include "config/TimeHelpers.h"
#include "modules/FeatureTest.h"
#include "modules/scene/ShieldOperateManager.h"
#include "stores/ChallengeLinks.h"
#include "stores/StoryCommon.h"
#include "stores/StoryFbRoles.h"

namespace modules::challenge {

using platform::make;
using stores::CustomPools;
using ::testing::ElementsAre;

namespace {

struct StoryFbLogicTest : FeatureTest {
    static constexpr int32_t STAGE = 2011;

    StoryFbLogicTest() {
        const auto row = make<config::StoryStaticVo>();
        row->id = stage->id = STAGE;
        row->limitLevel = 40;
        row->normalMoney = 333;
        row->hardMoney = 1000;
        CustomPools::staticData().storyFbCfg.set(STAGE, row);
        story.stories.add(stage);
        vip->maxexp = 1000;
        CustomPools::staticData().vipConfig.set(0, vip);
        // Kept below the stage's limit of 40, so that entry can succeed only where the level is
        // not asked for.
        hero().level = 30;
    }

    stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    const platform::Ref<net::StoryFbVo> stage = make<net::StoryFbVo>();
    const platform::Ref<config::VipStaticVo> vip = make<config::VipStaticVo>();
};

} // namespace

TEST_F(StoryFbLogicTest, OnlyAModeThatIsNotClearedAsksForTheLevel) {
    // The state is a set of bits, 1 for mode 1 and 2 for mode 2, so 3 means both are cleared. A
    // cleared mode waives the level, but entries must still be left.
    const struct {
        uint32_t state;
        int32_t mode, entries;
        std::string refusal;
    } cases[] = {{1, 1, 0, "今天次数已使用完毕"},
                 {1, 1, 1, ""},
                 {3, 2, 1, ""},
                 {2, 1, 1, "级才可以进入"},
                 {1, 2, 1, "级才可以进入"}};
    for (const auto& c : cases) {
        stage->state = c.state;
        story.setCanTimes(c.entries);
        EXPECT_EQ(StoryFbLogic::ifCanEnter(STAGE, c.mode), c.refusal.empty());
        if (!c.refusal.empty()) {
            EXPECT_THAT(hints(), ElementsAre(::testing::HasSubstr(c.refusal)));
        }
        // Sweeping ignores the entries: the first case is refused entry and still opens the sweep.
        EXPECT_EQ(StoryFbLogic::ifOpenSweep(STAGE, c.mode), c.refusal != "级才可以进入");
    }
}

TEST_F(StoryFbLogicTest, MeditationPaysForClearedModesTenTimesADay) {
    EXPECT_FALSE(StoryFbLogic::ifCanMeditation());
    vip->levyincome = 15;
    stage->state = 1;
    // The VIP bonus is a percentage and the result is rounded down: 333 * 1.15 = 382.95 gives 382.
    // With both modes cleared, 1333 * 1.15 = 1532.95 gives 1532.
    EXPECT_EQ(StoryFbLogic::getMeditationData().money, 382);
    stage->state = 3;
    EXPECT_EQ(StoryFbLogic::getMeditationData().money, 1532);
    EXPECT_TRUE(StoryFbLogic::ifCanMeditation());
    story.levySmallVo = make<net::PlayerSmallActionReceiveVo>();
    // The fifth parameter holds the meditations already used today; 10 is the limit.
    for (const int32_t param : {0, 0, 0, 0, 10}) story.levySmallVo->params.push_back(param);
    EXPECT_FALSE(StoryFbLogic::ifCanMeditation());
    EXPECT_THAT(hints(), ElementsAre("没有可领取的奖励", "今天冥想次数已用完"));
}

// Every step removes one obstacle, which shows the order of the checks: VIP allowance, room for
// more entries, money. A refusal gives only the first reason that applies, so three refusals leave
// three hints.
TEST_F(StoryFbLogicTest, BuyingEntriesNeedsTheVipLevelRoomAndMoney) {
    EXPECT_FALSE(StoryFbLogic::ifCanAdd());
    vip->storybuytimes = 1;
    EXPECT_FALSE(StoryFbLogic::ifCanAdd());
    story.totalTimes = 5;
    EXPECT_FALSE(StoryFbLogic::ifCanAdd());
    hero().ticket = 10;
    EXPECT_TRUE(StoryFbLogic::ifCanAdd());
    EXPECT_THAT(hints(), ElementsAre("当前VIP等级可增加的次数已用完", "次数已达上限", "元宝不足"));
}

TEST_F(StoryFbLogicTest, ASweepBlocksFeaturesUntilTheLogout) {
    stores::StoryCommon& common = stores::StoryCommon::getInstance();
    common.sweepTimeVo->time = 600;
    config::TimerTaskUtil::getInstance().addTask(stores::SysTimeType::STORY_SWEEP_TIME, common.sweepTimeVo);
    EXPECT_FALSE(scene::ShieldOperateManager::allows(scene::ShieldType::MARRY));
    EXPECT_THAT(hints(), ElementsAre("剧情副本扫荡中，不能使用该功能"));
    common.dispose();
    // The timer is updated after the dispose, so a task still counting could alter the time; it
    // has to stay 0.
    config::TimerTaskUtil::getInstance().timeUpdate();
    EXPECT_EQ(common.sweepTimeVo->time, 0);
}

} // namespace modules::challenge

/*
 * Sends the requests of the story dungeons and turns the server's answers into store contents.
 * Answers arrive as commands, as small actions or as synchronised parameters, which addCommands()
 * binds to the functions here. Each of these fills the store before it raises a signal, since the
 * views read from there. Sweeps also share StoryCommon's stopping flag: cannelSweepStoryFb() sets
 * it, and keepSweep() ignores running states until it is lifted.
 */
#include "modules/challenge/StoryFbNetAction.h"

#include "config/ServerClock.h"
#include "config/StaticRecords.h"
#include "config/events/ChallengeEventLists.h"
#include "framework/Application.h"
#include "modules/challenge/StoryFbManage.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "net/messages/SmallActionType.h"
#include "stores/StoryCommon.h"
#include "stores/StoryFbRoles.h"
#include "widgets/Ask.h"

namespace modules::challenge::StoryFbNetAction {

using Events = config::ChallengeEventLists;
using Small = net::PlayerSmallActionType;
using Answer = net::PlayerSmallActionReceiveVo;
using platform::Ref;
using stores::CustomPools;
using stores::StoryCommon;

namespace {

void storyFbCommand(const net::StoryFbReceiveVo& reply) {
    stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    story.setCanTimes(int32_t(reply.param2));
    story.totalTimes = int32_t(reply.param1);
    story.addTimes = int32_t(reply.param3);
    story.nextRecoverTime = int32_t(reply.param4);
    // Stage records are only gathered here. updateStoryFb is left to storyFbRefreshCommand(), so
    // the views need not redraw their stages for each message.
    for (const auto& stage : reply.storyFbs) story.stories.add(stage);
    StoryFbManage::updateSweep(0);
}

void storyFbRefreshCommand() {
    StoryFbManage::updateStoryFb();
}

void sweepCommand(const net::SweepReceiveVo& reply) {
    stores::StoryFbRoles& story = CustomPools::storyFbRoles();
    for (const auto& run : reply.sweepVos) {
        story.addSweepAward(run);
        // The action decides the bookkeeping: runs from MSG_SWEEP_INFO go through addAccelerate(),
        // others through addSweepAwardId(). In both cases the run itself is stored first.
        reply.action == net::SweepReceiveVo::MSG_SWEEP_INFO ? story.addAccelerate() : story.addSweepAwardId();
    }
}

void sweepRefreshCommand(int32_t kind) {
    StoryFbManage::updateSweep(kind);
}

void storyScoreCommand(Ref<net::StoryScoreReceiveVo> score) {
    using Score = net::StoryScoreReceiveVo;
    if (score->action == Score::STORY_SCORE_AWARD_SUCCESS) return widgets::hint("领奖成功");
    if (score->action == Score::STORY_SCORE_AWARD_FAIL) return widgets::hint("领奖失败");
    // The score is stored before the event is raised, so that a window opened by it finds the
    // data. The two claim results above return early and leave the stored score untouched.
    StoryCommon::getInstance().storyPassAward = std::move(score);
    net::raise(Events::CHALLENGE_STORY_SCORE_SHOW);
}

// The same three counters as in storyFbCommand(), but in another form: total, left, bought. The
// time of the next recovery is not among them and keeps its value.
void keepStoryTimes(const Answer& answer) {
    auto& stories = CustomPools::storyFbRoles();
    stories.setCanTimes(answer.params[1]);
    stories.totalTimes = answer.params[0];
    stories.addTimes = answer.params[2];
    StoryFbManage::updateSweep(0);
}

// The count of meditations carries a stamp that ends in its day of the month. That of another day is void.
void keepMeditation(const Answer& sync) {
    constexpr size_t stamp = 3, count = 4;
    // The answer is const, so the count is reset in a copy. A stamp ending in 07 matches on the
    // 7th; on another day the count becomes 0, and StoryFbLogic::meditationsLeft() offers the full
    // allowance again. The end of the cool-down is kept either way.
    const auto kept = net::copyOf(sync);
    const bool isToday = sync.params[stamp] % 100 == config::serverDate().day;
    if (!isToday && kept->params.size() > count) kept->params.at(count) = 0;
    CustomPools::storyFbRoles().levySmallVo = kept;
    StoryFbManage::updateLevy();
}

// Handles three cases by id: 0 means that no sweep is running, a positive id is the stage being
// swept, and a negative id updates just the counters.
void keepSweep(const Answer& sync) {
    constexpr int32_t runningPage = 2;
    StoryCommon& common = StoryCommon::getInstance();
    const auto sweep = platform::make<stores::SweepTempVo>();
    sweep->nextDoTime = uint32_t(sync.params[2]);
    sweep->startTime = uint32_t(sync.params[3]);
    sweep->curTimes = uint32_t(sync.params[4]);
    sweep->totalTimes = uint32_t(sync.params[5]);
    sweep->id = sync.params[6];
    sweep->type = sync.params[7];

    // This must come before the test for waiting. Id 0 confirms the stop, and it would otherwise
    // be discarded by the very wait that it ends.
    if (sweep->id == 0) common.stopping.end();
    if (common.stopping.waiting()) return; // sent before the sweep was stopped

    auto& stories = CustomPools::storyFbRoles();
    stories.countdownTime = sweep->nextDoTime;
    stories.sweepTotal = sweep->totalTimes;
    // Capped so that the progress shown cannot pass the total: 6 of 5 is stored as 5.
    stories.sweepCount = std::min(sweep->curTimes, sweep->totalTimes);
    if (sweep->id == 0) {
        common.endSweep();
    } else if (sweep->id > 0) {
        stories.addSweep(sweep);
        // Without a static row the sweep is still recorded, but the current stage stays as it was
        // and no window is opened.
        if (const auto* const row = CustomPools::staticData().storyFbCfg.find(sweep->id)) {
            stories.curStoryStaticVo = row;
            stories.sweepMode = sweep->type;
            net::raise(Events::CHALLENGE_STORY_SWEEP_OPEN_WINDOW, runningPage);
        }
    }
    StoryFbManage::updateStoryFbStatic();
}

} // namespace

void requestStoryFbData() {
    net::smallAction(Small::ASK_STORY_INFO);
}

void requestEnterStoryFb(int32_t stageId, int32_t mode) {
    net::runScript(ENTER_STORYFB, {stageId, mode}, net::once);
}

void addStoryTimes() {
    net::runScript(net::LuaScriptActionType::ADD_STORY_TIMES, {}, net::once);
}

void requestScoreAward(int32_t type, int32_t mode, int32_t index) {
    net::send(net::StoryScoreSendVo(type, mode, index));
}

void requestLevyDataStroyFb() {
    net::smallAction(Small::MSG_SMALL_ACTION_QueryUserTmpData, {net::SyncInfoType::SYNC_STORYFB_LEVY});
}

void requsetLevyStoryFb() {
    net::runScript(LEVY_STORYFB, {}, net::once);
}

void requestClearLevyCD() {
    net::runScript(CLEAR_LEVY_CD, {}, net::once);
}

void requsetSweepStoryFb(int32_t stageId, int32_t mode, int32_t runs) {
    // A new sweep lifts a stop that is still pending; otherwise keepSweep() would drop the new
    // sweep's states as leftovers of the old one.
    StoryCommon::getInstance().stopping.end();
    net::runScript(SWEEP_STORYFB, {stageId, mode, runs});
}

void completeSweepFbOnce() {
    net::runScript(COMPLETE_SWEEP_ONCE);
}

void quickSweepStoryFb() {
    net::runScript(QUICK_SWEEP_STORYFB, {}, net::once);
}

// Ends the sweep locally without waiting for the server. States already under way could bring it
// back, so the wait begins first; it ends with id 0, with a new sweep, or with the script's answer
// bound in addCommands().
void cannelSweepStoryFb() {
    net::runScript(CANNEL_SWEEP_STORYFB);
    StoryCommon::getInstance().stopping.begin();
    StoryCommon::getInstance().endSweep();
    net::raise(Events::CHALLENGE_STORY_SWEEP_CLOSE_STEP);
}

void addCommands(framework::Application& application) {
    application.addCommand(Events::CHALLENGE_STORY_COMMAND_INFO, storyFbCommand);
    application.addCommand(Events::CHALLENGE_STORY_COMMAND_REFRESH, storyFbRefreshCommand);
    application.addCommand(Events::CHALLENGE_SWEEP_COMMAND_INFO, sweepCommand);
    application.addCommand(Events::CHALLENGE_SWEEP_COMMAND_REFRESH, sweepRefreshCommand);
    application.addCommand(Events::MSG_STORY_SCORE_DATA, storyScoreCommand);
    using net::SyncInfo, net::SyncInfoType;
    net::SmallActions::handlers[Small::SYN_STORY_TIMES].on(&application, keepStoryTimes);
    SyncInfo::handlers[SyncInfoType::SYNC_STORYFB_LEVY].on(&application, keepMeditation);
    SyncInfo::handlers[SyncInfoType::SYNC_STORYFB_SWEEP].on(&application, keepSweep);
    // A refusal is all that comes when the sweep goes on.
    net::SmallActions::scripts[CANNEL_SWEEP_STORYFB].on(&application,
                                                        [] { StoryCommon::getInstance().stopping.end(); });
}

} // namespace modules::challenge::StoryFbNetAction

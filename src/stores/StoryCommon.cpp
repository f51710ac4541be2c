#include "stores/StoryCommon.h"

#include "config/TimeHelpers.h"
#include "net/messages/DungeonMessages.h"
#include "stores/ChallengeLinks.h"

namespace stores {

StoryCommon::StoryCommon() = default;
StoryCommon::~StoryCommon() = default;

void StoryCommon::endSweep() {
    config::TimerTaskUtil::getInstance().removeTask(SysTimeType::STORY_SWEEP_TIME);
    sweepTimeVo->time = 0;
}

void StoryCommon::dispose() {
    // The callbacks go first: removing a task would report the sweep as finished.
    sweepTimeVo->updateFun = {};
    sweepTimeVo->finishFun = {};
    endSweep();
    sweepTimeVo->totalTime = 0;
    ifSweeping = false;
    storyPassAward = nullptr;
}

} // namespace stores

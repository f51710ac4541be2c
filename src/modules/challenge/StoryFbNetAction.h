// The requests of the story dungeons, and the commands for their answers.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::challenge::StoryFbNetAction {

// The numbers of the server's scripts.
enum Script : int32_t {
    LEVY_STORYFB = 1008,
    SWEEP_STORYFB = 1009,
    CANNEL_SWEEP_STORYFB = 1010,
    COMPLETE_SWEEP_ONCE = 1011,
    QUICK_SWEEP_STORYFB = 1012,
    CLEAR_LEVY_CD = 1013,
    ENTER_STORYFB = 1024,
};

void requestStoryFbData();
void requestEnterStoryFb(int32_t stageId, int32_t mode);
void addStoryTimes();
// Claims the award under a card of the score window.
void requestScoreAward(int32_t type, int32_t mode, int32_t index);

// Meditation.
void requestLevyDataStroyFb();
void requsetLevyStoryFb();
void requestClearLevyCD();

// Sweeps.
void requsetSweepStoryFb(int32_t stageId, int32_t mode, int32_t runs);
void completeSweepFbOnce();
void quickSweepStoryFb();
void cannelSweepStoryFb();

void addCommands(framework::Application& application);

} // namespace modules::challenge::StoryFbNetAction

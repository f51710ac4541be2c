// The state of the tutorial: two lines, each a step number that the server keeps and the client mirrors.
//
//     if (GuideData::mainGuideStep == GuideStepConst::GUIDE_OPEN_SETUP) GuideData::advance();
#pragma once

#include <cstdint>

namespace modules::guide {

// The steps of each line in the order in which they are played. Other rules compare their numbers.
struct GuideStepConst {
    enum Step : int32_t {
        GUIDE_LEARN_ONE = 0,
        GUIDE_TASK_ONE = 1,
        GUIDE_TASK_ONE_FINISH = 2,
        GUIDE_TASK_TWO = 3,
        GUIDE_TASK_TWO_FINISH = 4,
        GUIDE_TASK_THREE = 5,
        GUIDE_TASK_THREE_FINISH = 6,
        GUIDE_TASK_FOUR = 7,
        GUIDE_TASK_FOUR_FINISH = 8,
        GUIDE_TASK_FIVE = 9,
        GUIDE_TASK_FIVE_FINISH = 10,
        GUIDE_OPEN_PET_VIEW = 11,
        GUIDE_SHOW_PET_VIEW = 12,
        GUIDE_TASK_SIX = 13,
        GUIDE_TASK_SIX_COMPLETE = 14,
        GUIDE_TASK_SERVEN = 15,
        GUIDE_TASK_SERVER_COMPLETE = 16,
        GUIDE_TASK_EIGHT_COMPLETE = 17,
        GUIDE_TASK_NINE = 18,
        GUIDE_USE_FIRST_SKILL = 19,
        GUIDE_TASK_NINE_COMPLETE = 20,
        GUIDE_TASK_TEN = 21,
        GUIDE_TASK_TEN_COMPLETE = 22,
        GUIDE_OPEN_MOUNT_VIEW = 23,
        GUIDE_SHOW_MOUNT_VIEW = 24,
        GUIDE_TASK_ELEVEN = 25,
        GUIDE_TASK_ELEVEN_COMPLETE = 26,
        GUIDE_USE_SECOND_SKILL = 27,
        GUIDE_TASK_TWELVE = 28,
        GUIDE_OPEN_BAG = 41,
        GUIDE_SHOW_BAG_VIEW = 42,
        GUIDE_SHOW_BAG_BUY_VIEW = 43,
        GUIDE_BAG_BUY_ITEM = 44,
        GUIDE_TASK_THIRTEEN = 29,
        GUIDE_OPEN_CHALLENGE = 30,
        GUIDE_SHOW_CHALLENEG_VIEW = 31,
        GUIDE_CHALLANGE_SELECT_MODE = 32,
        GUIDE_CHALLANGE_ENTER = 33,
        GUIDE_CHALLANGE_PROGRESS = 34,
        GUIDE_OPEN_SETUP = 35,
        GUIDE_SAVE_AUTOPLAY = 36,
        GUIDE_START_AUTOPLAY = 37,
        GUIDE_CHALLANGE_QUIT = 38,
        GUIDE_OPEN_STRENGTHEN = 39,
        GUIDE_OPEN_STRENGTHEN_SUCCESS = 40,
        GUIDE_TASK_THIRTEEN_COMPLETE = 45,
        GUIDE_TASK_FOURTEEN = 46,
        GUIDE_TASK_FOURTEEN_COMPLETE = 47,
        GUIDE_TASK_JUMP = 48,

        GUIDE_PET_ONE = 0,
        GUIDE_PET_TWO = 1,
        GUIDE_PET_THREE = 2,
        GUIDE_PET_FOUR = 3,
        GUIDE_PET_FIVE = 4,
        GUIDE_PET_SIX = 5,
        GUIDE_PET_SERVER = 6,
        GUIDE_PET_EIGHT = 7,
        GUIDE_PET_NINE = 8,
        GUIDE_PET_TEN = 9,
        GUIDE_PET_ELEVEN = 10,
        GUIDE_PET_TWELVE = 11,
        GUIDE_PET_THIRTEEN = 12,
        GUIDE_PET_FINISHED = 13,

        // Not a step: the id of the guide action that shows or hides the pointer on the escort-cart task.
        GUIDE_CAR = 999,
    };
    // The parameter of GUIDE_CAR.
    static constexpr int32_t CAR_SHOW = 1, CAR_HIDE = 2;
};

struct GuideData {
    GuideData() = delete;

    // The server's scripts that move the main line and the pet line on.
    static constexpr int32_t LUA_ID_GUIDE = 1980, LUA_ID_GUIDE_SEC = 1981;

    // These refer to a store, so logout resets them.
    static int32_t& mainGuideStep;
    static int32_t& secGuideStep;
    static bool& isHasCar; // the hero's own escort cart has been on the map

    // Asks the server for the next step of a line. The step changes only with its answer.
    static void advance();
    static void advancePetLine();
    static bool isFinished(); // both lines

    // Keeps the steps that the server sent. Each sync but the first of a login raises UPDATE_GUIDE; the
    // first one waits for the task list.
    static void sync(int32_t mainStep, int32_t petStep);
};

} // namespace modules::guide

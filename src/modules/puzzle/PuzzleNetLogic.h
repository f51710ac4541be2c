// The requests of the dice board, and the signals that its views listen to.
#pragma once

#include "platform/core/Signal.h"

namespace modules::puzzle {

namespace PuzzleNetLogic {
void searchPuzzleInfo();
void searchPuzzleLog();
} // namespace PuzzleNetLogic

struct PuzzleLinkManage {
    // The task that a square gave has changed.
    inline static platform::Signal<> updateTask;
};

} // namespace modules::puzzle

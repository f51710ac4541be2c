// The requests of the dice board, the commands for their answers, and the signals that its views listen to.
#pragma once

#include "platform/core/Signal.h"

namespace modules::puzzle {

namespace PuzzleNetLogic {
void searchPuzzleInfo();
void searchPuzzleLog();
void requestDice();
void quickTask();
void commitTask();
} // namespace PuzzleNetLogic

struct PuzzleLinkManage {
    inline static platform::Signal<> getPuzzleInfo; // the board's state has been stored
    inline static platform::Signal<> showDice;      // a roll has ended; its path is in the store
    inline static platform::Signal<> updateTask;    // the task that a square gave has changed
};

} // namespace modules::puzzle

// The quiz: the commands for the server's messages, the rules of answering, and the signals for its page.
#pragma once

#include "platform/core/Signal.h"

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::quiz {

struct QuizStatusType {
    enum : int32_t { CLOSE = 1, READY, QUESTION, ANSWERREPORT, END };
};

struct QuizLinkManager {
    inline static platform::Signal<> updateRank, updateQuestion, updateStatus;
    // With the key that was recorded for the hero, and the right one.
    inline static platform::Signal<int32_t, int32_t> showRightAnswer;
};

// Each of these shows a hint and returns false when it is refused.
namespace QuizLogic {
bool chooseAnswer(int32_t key);
bool toggleDoubleScore();
bool useSureHit();
} // namespace QuizLogic

void addCommands(framework::Application& application);

} // namespace modules::quiz

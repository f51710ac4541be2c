// The quiz.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct QuizEvents {
    static constexpr std::string_view DISPLAY_QUIZ = "display_quiz"; // an optional flag (default false)
    static constexpr std::string_view CLOSE_QUIZ = "close_quiz";
    static constexpr std::string_view MSG_RECE_QUESTION = "msg_rece_question"; // QuizQuestionReceVo
    static constexpr std::string_view MSG_RECE_RANK = "msg_rece_rank"; // a list of QuizRankPlayerReceVo
    static constexpr std::string_view MSG_RECE_MAIN = "msg_rece_main"; // QuizMainReceVo
};

} // namespace config

// The quiz.
#pragma once

#include "framework/Event.h"
#include "platform/core/Object.h"

#include <vector>

namespace net {
struct QuizMainReceVo;
struct QuizQuestionReceVo;
struct QuizRankPlayerReceVo;
} // namespace net

namespace config {

using framework::Event;

// Opening and closing carry no data; within this list, questions, ranks and main data come only
// with the MSG_RECE events.
struct QuizEvents {
    static constexpr Event<> DISPLAY_QUIZ{"display_quiz"};
    static constexpr Event<> CLOSE_QUIZ{"close_quiz"};
    static constexpr Event<net::QuizQuestionReceVo> MSG_RECE_QUESTION{"msg_rece_question"};
    // One Ref for each player, which lets the row's type stay incomplete here; reading a row needs
    // its definition.
    static constexpr Event<std::vector<platform::Ref<net::QuizRankPlayerReceVo>>> MSG_RECE_RANK{
        "msg_rece_rank"};
    static constexpr Event<net::QuizMainReceVo> MSG_RECE_MAIN{"msg_rece_main"};
};

} // namespace config

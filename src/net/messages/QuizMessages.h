// The quiz: its state, its questions and its best players.
#pragma once

#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

struct QuizMainSendVo : SendVo {
    static constexpr int32_t QUERY_STATUS = 1;
    static constexpr int32_t REQUEST_JOIN = 2;
    static constexpr int32_t QUESTION_ANSWER = 3;

    explicit QuizMainSendVo(int32_t action = 0) : SendVo(Protocol::MSG_QUIZ), action(action) {}
    int32_t action, result = 0;
    int32_t param1 = 0; // the key of the answer, of which the lowest byte is sent
    int32_t param2 = 0; // 1 doubles its score
    int32_t param3 = 0; // 1 makes sure that it is right

    void layout(Wire& w) override;
};
struct QuizMainReceVo : ReceiveVo {
    static constexpr int32_t QUIZ_STATUS = 1;   // read by the functions below
    static constexpr int32_t JOIN_RESULT = 2;   // param1: the score that is needed, param2: the hero's
    static constexpr int32_t ANSWER_RESULT = 3; // param1: the answer that was taken
    static constexpr int32_t RIGHT_ANSWER = 4;  // param5: the hero's answer, param6: the right one

    int32_t action = 0, result = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0, param5 = 0, param6 = 0, param7 = 0, param8 = 0;
    int32_t param9 = 0, param10 = 0, param11 = 0;

    // 1 closed, 2 ready, 3 a question is open, 4 its answer is shown, 5 over.
    int32_t stage() const { return param2; }
    int32_t questionsLeft() const { return param4 - param3; }
    int32_t doubleScoresLeft() const { return param7; }
    int32_t sureHitsLeft() const { return param8; }
    int32_t score() const { return param9; } // the hero's
    int32_t rank() const { return param10; }
    uint32_t stageEnd() const { return uint32_t(param11); } // in seconds of the server's clock

    void layout(Wire& w) override;
};

struct QuizQuestionReceVo : ReceiveVo {
    int32_t num = 0;
    std::string title;
    std::string answer1, answer2, answer3, answer4;
    int32_t key1 = 0, key2 = 0, key3 = 0, key4 = 0; // what the server calls each answer

    void layout(Wire& w) override;
};

struct QuizRankPlayerReceVo : platform::Object {
    int32_t id = 0;
    std::string name;
    int32_t score = 0;
};
struct QuizRankRece : ReceiveVo {
    std::vector<platform::Ref<QuizRankPlayerReceVo>> players; // always twenty; empty places have no id

    void layout(Wire& w) override;
};

} // namespace net

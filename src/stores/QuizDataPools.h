// The quiz: its state, the current question, the hero's answer, and the ranking.
#pragma once

#include "net/messages/QuizMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

#include <map>
#include <optional>

namespace stores {

class QuizDataPools {
public:
    Ref<net::QuizMainReceVo> currentStatus;
    inline static int32_t kingId = 0; // the champion, whom the chat gives a title; survives a logout

    net::QuizQuestionReceVo* currentQuestion() const { return question_.get(); }
    // Also lists its answers, and forgets the hero's last one.
    void setCurrentQuestion(Ref<net::QuizQuestionReceVo> question);
    const Ids& answerIds() const { return answerIds_; } // the keys of the four answers
    std::optional<std::string> getAnswerStr(int32_t key) const;
    void clearAnswers();

    bool hasAnswer = false;                            // the hero has answered this question
    int32_t curAnswerKey = 0;                          // the answer that the server accepted
    bool useDoubleScore = false, useMastRight = false; // the aids that are armed

    void addRankPlayer(Ref<net::QuizRankPlayerReceVo> player); // a repeated id keeps the first record
    net::QuizRankPlayerReceVo* getRankPlayer(int32_t id) const { return rank_.get(id); }
    const Ids& rankIds() const { return rank_.ids(); }
    void clearRank() { rank_.clear(); }

private:
    Ref<net::QuizQuestionReceVo> question_;
    Ids answerIds_;
    std::map<int32_t, std::string> answers_;
    RecordList<net::QuizRankPlayerReceVo> rank_;
};

} // namespace stores

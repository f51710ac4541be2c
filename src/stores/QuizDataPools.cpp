/*
 * Keeps the current question with its answers by key, and a ranking without repeated ids. A new
 * question first wipes the state of the previous one.
 */
#include "stores/QuizDataPools.h"

#include "stores/Store.h"

namespace stores {

QuizDataPools& CustomPools::quizPools() {
    return theStore<QuizDataPools>();
}

void QuizDataPools::setCurrentQuestion(Ref<net::QuizQuestionReceVo> question) {
    question_ = std::move(question);
    hasAnswer = false;
    clearAnswers();
    // A null question stops here, with the old answers already gone.
    if (!question_) return;
    const net::QuizQuestionReceVo& q = *question_;
    answerIds_ = {q.key1, q.key2, q.key3, q.key4};
    answers_[q.key1] = q.answer1;
    answers_[q.key2] = q.answer2;
    answers_[q.key3] = q.answer3;
    answers_[q.key4] = q.answer4;
}

// An empty optional tells an unknown key from an answer whose text is empty.
std::optional<std::string> QuizDataPools::getAnswerStr(int32_t key) const {
    if (!answers_.contains(key)) return std::nullopt;
    return answers_.at(key);
}

void QuizDataPools::clearAnswers() {
    answerIds_ = {};
    answers_.clear();
    curAnswerKey = 0;
}

void QuizDataPools::addRankPlayer(Ref<net::QuizRankPlayerReceVo> player) {
    if (!rank_.has(player->id)) rank_.add(std::move(player));
}

} // namespace stores

/*
 * Puts the server's messages into the store and then signals the views, and decides when the
 * player may answer. A status brings the stage that mayAnswer checks, and opens or closes the
 * window through events that QuizController handles. Sending an answer locks the choice at once
 * through hasAnswer, and a failed result unlocks it. The two aids are flags that travel with the
 * answer, and each new question clears them.
 */
#include "modules/quiz/QuizLogic.h"

#include "config/events/QuizEvents.h"
#include "framework/Application.h"
#include "net/MessageTable.h"
#include "net/Requests.h"
#include "stores/MsgInfoItems.h"
#include "stores/QuizDataPools.h"
#include "widgets/Refuse.h"

namespace modules::quiz {

namespace {

using config::QuizEvents;
using net::QuizMainReceVo;
using platform::Ref;
using stores::MsgInfoItems;
using widgets::hint;
using widgets::refuse;

stores::QuizDataPools& quiz() {
    return stores::CustomPools::quizPools();
}

// Without a status the time counts as over. Callers may therefore use currentStatus unchecked once
// this has returned true.
bool mayAnswer(std::string_view ifAnswered = "选择答案后不可更改") {
    const auto& status = quiz().currentStatus;
    if (!status || status->stage() != QuizStatusType::QUESTION) return refuse("答题时间已过");
    return !quiz().hasAnswer || refuse(ifAnswered);
}

void answer(int32_t key) {
    net::QuizMainSendVo request(net::QuizMainSendVo::QUESTION_ANSWER);
    request.param1 = key;
    request.param2 = quiz().useDoubleScore;
    request.param3 = quiz().useMastRight;
    net::send(request);
    // Set without waiting for the result, so that a second tap cannot send another answer.
    quiz().hasAnswer = true;
}

void onStatus(const Ref<QuizMainReceVo>& status) {
    const int32_t stage = status->stage();
    // Stored before anything is raised, so that listeners find the new stage. READY and
    // ANSWERREPORT neither open nor close the window.
    quiz().currentStatus = status;
    if (stage == QuizStatusType::QUESTION) net::raise(QuizEvents::DISPLAY_QUIZ);
    if (stage == QuizStatusType::END || stage == QuizStatusType::CLOSE) net::raise(QuizEvents::CLOSE_QUIZ);
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_QUIZ_DOUBLESCORE, status->doubleScoresLeft());
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_QUIZ_MASTRIGHT, status->sureHitsLeft());
    QuizLinkManager::updateStatus();
}

std::string joinResult(const QuizMainReceVo& reply) {
    // The values are 0, 2 and 3; a result of 1 gets the general failure text. For a low score
    // param1 is the score needed and param2 the best one reached: 80 and 65 give 15 missing.
    enum Result { joined, scoreTooLow = 2, wrongPlace };
    switch (reply.result) {
    case joined:
        return "报名成功";
    case scoreTooLow:
        return "本周你的新科试炼最好成绩为" + std::to_string(reply.param2) + "分，距离参加周答题仅差" +
               std::to_string(reply.param1 - reply.param2) + "分,请再接再厉！";
    case wrongPlace:
        return "该活动只在长安城进行";
    default:
        return "报名失败";
    }
}

void onAnswerResult(const QuizMainReceVo& reply) {
    if (reply.result == 0) {
        quiz().curAnswerKey = reply.param1;
        return hint("已经提交答案");
    }
    hint("答案提交失败，请重试");
    // The sure hit is cleared because it was set together with the failed answer. The double score
    // was chosen separately and stays for the next try.
    quiz().useMastRight = quiz().hasAnswer = false;
    QuizLinkManager::updateQuestion();
}

void quizMainCommand(Ref<QuizMainReceVo> reply) {
    switch (reply->action) {
    case QuizMainReceVo::QUIZ_STATUS:
        return onStatus(reply);
    case QuizMainReceVo::JOIN_RESULT:
        return hint(joinResult(*reply));
    case QuizMainReceVo::ANSWER_RESULT:
        return onAnswerResult(*reply);
    // The hero's recorded key comes first, then the right one.
    case QuizMainReceVo::RIGHT_ANSWER:
        return QuizLinkManager::showRightAnswer(reply->param5, reply->param6);
    }
}

void quizQuestionCommand(Ref<net::QuizQuestionReceVo> question) {
    quiz().setCurrentQuestion(std::move(question));
    quiz().useDoubleScore = quiz().useMastRight = false;
    QuizLinkManager::updateQuestion();
}

void quizRankCommand(const std::vector<platform::Ref<net::QuizRankPlayerReceVo>>& players) {
    // Each message replaces the whole ranking.
    quiz().clearRank();
    for (const auto& player : players) quiz().addRankPlayer(player);
    QuizLinkManager::updateRank();
}

} // namespace

bool QuizLogic::chooseAnswer(int32_t key) {
    if (!mayAnswer()) return false;
    answer(key);
    return true;
}

bool QuizLogic::toggleDoubleScore() {
    // A missing status passes this test and is refused by mayAnswer below. The toggle sends
    // nothing itself, as the flag goes out with the answer.
    if (quiz().currentStatus && quiz().currentStatus->doubleScoresLeft() <= 0)
        return refuse("双倍积分次数已用完");
    if (!mayAnswer("已提交答案")) return false;
    quiz().useDoubleScore = !quiz().useDoubleScore;
    return true;
}

bool QuizLogic::useSureHit() {
    constexpr int32_t anyKey = 1;
    if (!mayAnswer()) return false;
    if (quiz().currentStatus->sureHitsLeft() <= 0) return refuse("百发百中次数已用完");
    // Must come before answer, which reads the flag. The key sent is 1, whatever the question is.
    quiz().useMastRight = true;
    answer(anyKey);
    return true;
}

void addCommands(framework::Application& application) {
    application.addCommand(QuizEvents::MSG_RECE_MAIN, quizMainCommand);
    application.addCommand(QuizEvents::MSG_RECE_QUESTION, quizQuestionCommand);
    application.addCommand(QuizEvents::MSG_RECE_RANK, quizRankCommand);
}

} // namespace modules::quiz

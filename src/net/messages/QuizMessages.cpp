/*
 * Lays out the quiz's messages and ties each to its protocol number. The order of calls on the
 * Wire is the order of the fields in the message, so both ends depend on it. The state and the
 * questions are registered with just an event id, while the ranking goes through a handler that
 * filters it first.
 */
#include "net/messages/QuizMessages.h"

#include "config/events/QuizEvents.h"
#include "net/MessageTable.h"

namespace net {

using config::QuizEvents;

void QuizMainSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    // Each is sent as one byte, so a param1 of 258 goes out as 2.
    for (int32_t* param : {&param1, &param2, &param3}) w.i8(*param);
}

void QuizMainReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    for (int32_t* param : {&param1, &param2, &param3, &param4, &param5, &param6, &param7, &param8})
        w.u8(*param);
    w.u16(param9);
    w.u16(param10);
    w.u32(param11);
}

void QuizQuestionReceVo::layout(Wire& w) {
    w.u32(num);
    w.text(title, 256);
    const auto answer = [&](std::string& text, int32_t& key) {
        w.text(text, 64);
        w.u32(key);
    };
    // On the wire each text is followed by its own key, although the struct groups the texts and
    // the keys.
    answer(answer1, key1);
    answer(answer2, key2);
    answer(answer3, key3);
    answer(answer4, key4);
}

void QuizRankRece::layout(Wire& w) {
    w.entries(players, 20, [&](QuizRankPlayerReceVo& player) {
        w.u32(player.id);
        w.text(player.name, 32);
        w.u32(player.score);
    });
}

void quizMessages(Tables& t) {
    t.game.request<QuizMainSendVo>(Protocol::MSG_QUIZ);
    t.game.answer<QuizMainReceVo>(Protocol::MSG_QUIZ, QuizEvents::MSG_RECE_MAIN);
    t.game.answer<QuizQuestionReceVo>(Protocol::MSG_QUIZ_QUESTION, QuizEvents::MSG_RECE_QUESTION);
    t.game.answer<QuizRankRece>(Protocol::MSG_QUIZ_RANK, [](QuizRankRece& vo) {
        // Removed before the event is raised, so listeners get between 0 and 20 players.
        std::erase_if(vo.players, [](const auto& player) { return player->id == 0; });
        raise(QuizEvents::MSG_RECE_RANK, vo.players);
    });
}

} // namespace net

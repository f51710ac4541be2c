/*
 * Reads the arena's players and fights and the treasure hunt's log, and raises events for them.
 * The two arena answers pass through handlers that look at the action first, while the hunt's
 * answers are registered with an event id alone. Where a count is separated from its entries by
 * other fields, it is read first and used later.
 */
#include "net/messages/RodeoMessages.h"

#include "config/events/ChallengeEventLists.h"
#include "config/events/PlayerActionEvents.h"
#include "net/MessageTable.h"

namespace net {

using config::ChallengeEventLists;
using config::PlayerActionEvents;

void RodeoReceiveVo::layout(Wire& w) {
    w.u16(action);
    const auto count = w.count<uint16_t>(rodeos);
    w.u32s(id, result, param1, param2, param3, param4);
    w.entries(rodeos, count, [&](RodeoVo& player) {
        w.u32(player.id);
        w.u16(player.maxRank);
        w.u16(player.level);
        w.u16(player.sex);
        // The current rank comes after level and sex on the wire, not beside maxRank as in the
        // struct.
        w.u16(player.rank);
        w.u32s(player.streak, player.lookface);
        w.text(player.szName, 32);
    });
}

void RodeoLogSendVo::layout(Wire& w) {
    w.u16(action);
    w.u16(sNum);
    w.u32s(param1, param2, param3, param4);
}

void RodeoLogRecVo::layout(Wire& w) {
    w.u16(action);
    const auto count = w.count<uint16_t>(rodeoLogs);
    w.u32s(param1, param2, param3, param4);
    w.entries(rodeoLogs, count, [&](RodeoLogVo& fight, int64_t place) {
        // The id is not part of the message; it is taken from the entry's place, so it identifies
        // a fight only within one answer.
        fight.id = static_cast<uint32_t>(place);
        w.u32s(fight.idUser, fight.idTarget);
        // The new rank comes before the old one, the reverse of their order in the struct;
        // swapping these calls would exchange the ranks.
        w.u16(fight.sNewRank);
        w.u16(fight.sOldRank);
        w.u32s(fight.nResult, fight.nTime);
        w.text(fight.szName, 32);
        w.text(fight.szTargetName, 32);
        w.u32s(fight.nParam1, fight.nParam2);
    });
}

void PuzzleLogReceiveVo::layout(Wire& w) {
    w.u16(action);
    w.list<uint16_t>(logVec, [&](config::PuzzleLogVo& entry) {
        w.u32s(entry.id, entry.posid, entry.time);
        w.text(entry.info, 192);
    });
}

void rodeoMessages(Tables& t) {
    t.game.answer<RodeoReceiveVo>(Protocol::MSG_RODEO, [](RodeoReceiveVo& vo) {
        // Answers with another action are decoded but raise nothing.
        if (vo.action == RodeoReceiveVo::MSG_RODEO_INFO)
            raise(ChallengeEventLists::CHALLENGE_RODEO_COMMAND_INFO, Ref<RodeoReceiveVo>(&vo));
    });
    t.game.request<RodeoLogSendVo>(Protocol::MSG_RODEO_LOG);
    t.game.answer<RodeoLogRecVo>(Protocol::MSG_RODEO_LOG, [](RodeoLogRecVo& vo) {
        if (vo.action == RodeoLogRecVo::KING_LOG || vo.action == RodeoLogRecVo::SELF_LOG)
            raise(ChallengeEventLists::CHALLENGE_RODEO_COMMAND_LOG, Ref<RodeoLogRecVo>(&vo));
    });
    // The hunt's request and answer inherit their layout from the small actions; the request's
    // constructor only puts in its own protocol number.
    t.game.request<PuzzleSendVo>(Protocol::PUZZLE_ACTION);
    t.game.answer<PuzzleReceiveVo>(Protocol::PUZZLE_ACTION, PlayerActionEvents::PUZZLE_ACTION);
    t.game.answer<PuzzleLogReceiveVo>(Protocol::PUZZLE_LOG, PlayerActionEvents::PUZZLE_LOG);
}

} // namespace net

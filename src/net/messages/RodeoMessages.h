// Two games of the challenge window: the arena, in which players fight for numbered ranks, and the treasure
// hunt, in which a die leads a piece over a board. The arena's fights are asked for with scripts.
#pragma once

#include "config/FeatureRecords.h"
#include "net/Protocol.h"
#include "net/messages/SmallActionMessages.h"

namespace net {

// A player whom the hero may challenge, or the hero.
struct RodeoVo : platform::Object {
    uint32_t id = 0;
    uint32_t maxRank = 0; // the best one ever held
    uint32_t rank = 0;
    uint32_t level = 0, sex = 0, lookface = 0;
    uint32_t streak = 0; // fights won in a row
    std::string szName;
};
struct RodeoReceiveVo : ReceiveVo {
    static constexpr uint32_t MSG_RODEO_INFO = 2;

    uint32_t action = 0;
    uint32_t id = 0, result = 0;
    uint32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0;
    std::vector<platform::Ref<RodeoVo>> rodeos;

    void layout(Wire& w) override;
};

struct RodeoLogSendVo : SendVo {
    RodeoLogSendVo() : SendVo(Protocol::MSG_RODEO_LOG) {}
    uint32_t action = 1, sNum = 0;
    uint32_t param1 = 3, param2 = 10, param3 = 0, param4 = 0;

    void layout(Wire& w) override;
};
struct RodeoLogVo : platform::Object {
    uint32_t id = 0;                   // place in the message
    uint32_t idUser = 0, idTarget = 0; // who challenged whom
    uint32_t sOldRank = 0, sNewRank = 0;
    uint32_t nResult = 0; // 1: the challenger won, 2: lost
    uint32_t nTime = 0;
    std::string szName, szTargetName;
    uint32_t nParam1 = 0, nParam2 = 0;
};
struct RodeoLogRecVo : ReceiveVo {
    static constexpr uint32_t KING_LOG = 2; // fights that took the first rank
    static constexpr uint32_t SELF_LOG = 3; // the hero's own

    uint32_t action = 0;
    uint32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0;
    std::vector<platform::Ref<RodeoLogVo>> rodeoLogs;

    void layout(Wire& w) override;
};

struct PuzzleActionType {
    static constexpr int32_t SEARCH_PUZZLE_INFO = 1;
    // Whether the hunt is open, cell, previous cell, when a throw is given, throws left, task.
    static constexpr int32_t GET_PUZZLE_INFO = 2;
    static constexpr int32_t REQUEST_DICE = 3; // answered only when it fails
    static constexpr int32_t START_DICE = 4;   // the cells on the piece's way
    static constexpr int32_t END_DICE = 5;     // show the throw
    static constexpr int32_t SEARCH_PUZZLE_LOG = 6;
};
// Small actions with an id of their own.
struct PuzzleSendVo : PlayerSmallActionSendVo {
    explicit PuzzleSendVo(int32_t action = 0) : PlayerSmallActionSendVo(action) {
        protocol = Protocol::PUZZLE_ACTION;
    }
};
struct PuzzleReceiveVo : PlayerSmallActionReceiveVo {};

struct PuzzleLogType {
    static constexpr int32_t GET_ALL_PUZZLE_LOG = 1;
    static constexpr int32_t GET_ONE_PUZZLE_LOG = 2; // further ones
};
struct PuzzleLogReceiveVo : ReceiveVo {
    int32_t action = 0;
    std::vector<platform::Ref<config::PuzzleLogVo>> logVec;

    void layout(Wire& w) override;
};

} // namespace net

// Rooms, in which players gather for a dungeon, and the bosses of the world's maps.
#pragma once

#include "config/FeatureRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"
#include "platform/data/Ids.h"

namespace net {

struct MultiplayerActionType {
    static constexpr int32_t CREATE_ROOM = 1; // the dungeon's type and sort
    static constexpr int32_t JOIN_ROOM = 2;   // the room
    static constexpr int32_t QUIT_ROOM = 3;
    static constexpr int32_t REMOVE_PLAYER = 4; // the player
    static constexpr int32_t READY = 5;
    static constexpr int32_t CANCEL_READY = 6;
    static constexpr int32_t START = 7;
    static constexpr int32_t FAST_JOIN_ROOM = 8; // as of CREATE_ROOM
    static constexpr int32_t GET_ROOM_LIST = 9;  // the same, the page from 1, and rooms on a page
    static constexpr int32_t GET_ROOM_INFO = 10; // the room
};
struct MultiplayerSendVo : SendVo {
    MultiplayerSendVo(int32_t action = 0, std::vector<uint32_t> params = {})
        : SendVo(Protocol::MSG_MULTIP_PLAYER), action(action), params(std::move(params)) {}
    int32_t action, result = 0;
    std::vector<uint32_t> params; // at most four

    void layout(Wire& w) override;
};
// What became of the request. A refusal is shown as a hint.
struct MultipPlayerReceive : ReceiveVo {
    int32_t action = 0;
    int32_t result = 0; // 0 is success

    void layout(Wire& w) override;
};

struct MultipPlayerRoomListInfoVo : platform::Object {
    uint32_t roomId = 0;
    uint32_t currentNum = 0, totalNum = 0; // players and seats
    std::string loaderName;                // the leader
};
struct MultipPlayerRoomListReceiveVo : ReceiveVo {
    uint32_t mapType = 0, mapMode = 0;     // the dungeon's type and sort
    uint32_t enterCount = 0, enterMax = 0; // entries used, and allowed
    uint32_t currentPage = 0, pageNum = 0; // from 1, and rooms on a page
    uint32_t totlePage = 0;                // rooms in all
    std::vector<platform::Ref<MultipPlayerRoomListInfoVo>> list;

    void layout(Wire& w) override;
};

// A seat of the room.
struct MultipPlayerRoomInfoVo : platform::Object {
    uint32_t id = 0; // the player, 0 while it is empty
    uint32_t isReady = 0;
    uint32_t level = 0, lookFace = 0;
    std::string userName, mapName;
};
// The store of rooms derives from this: the room in which the hero sits.
struct MultiplayerRoom {
    inline static uint32_t roomInfoId = 0; // 0 for none
    inline static uint32_t quitRoomId = 0; // that he has left, until the server confirms it
    inline static uint32_t roomMaxPlayerNum = 0;
    inline static std::string roomLeaderName;
    // Seat by seat, the leader's first.
    inline static platform::Ids roomInfoPlayerIds;
    inline static std::vector<platform::Ref<MultipPlayerRoomInfoVo>> roomInfoPlayerData;
};
struct MultipPlayerRoomInfoReceive : ReceiveVo {
    uint32_t roomId = 0, maxPlayerNum = 0;
    std::string leaderName;
    std::vector<platform::Ref<MultipPlayerRoomInfoVo>> players;

    void layout(Wire& w) override;
};

struct BossDetailReceiveVo : ReceiveVo {
    static constexpr int32_t GET_BOSS_DETAIL = 1;

    int32_t action = 0;
    int32_t id = 0;
    int32_t status = 0;
    std::string name; // who killed it last
    int32_t sex = 0;  // and what he is
    std::string firstKillName;

    void layout(Wire& w) override;
};

// When bosses can be fought again, page by page.
struct BossTimes {
    static constexpr int32_t BOSS_TIME = 1;

    int32_t action = BOSS_TIME, result = 0;
    int32_t aliveBossNum = 0; // bosses that can be fought now; told by answers
    int32_t page = 0;         // from 0
    std::vector<platform::Ref<config::BossTimeVo>> vec;

protected:
    void payload(Wire& w);
};
struct BossTimeSendVo : SendVo, BossTimes {
    explicit BossTimeSendVo(int32_t page = 0) : SendVo(Protocol::BOSS_UPDATE_TIME) { this->page = page; }
    void layout(Wire& w) override { payload(w); }
};
struct BossTimeReceiveVo : ReceiveVo, BossTimes {
    void layout(Wire& w) override { payload(w); }
};

} // namespace net

/*
 * Keeps the client's picture of the hero's room in step with the server, and reads the room list
 * and the boss messages. Answers to room actions and room descriptions both work on the static
 * fields of MultiplayerRoom. quitRoomId links the two: while it is set, descriptions of that room
 * are ignored, and the answer to the quit clears it.
 */
#include "net/messages/RoomMessages.h"

#include "config/events/MultipPlayerEvent.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "net/Hint.h"
#include "net/MessageTable.h"

namespace net {

using config::PlayerActionEvents;
using config::UiEvent;

namespace {

// By result, from 1.
constexpr std::string_view refusals[] = {"异常错误",         "玩家已经在房间里",   "房间的创建数已达最大",
                                         "房间的初始化失败", "添加房间创建者失败", "房间不存在",
                                         "房间内玩家已满",   "玩家不在房间中",     "快速加入的房间无法找到"};

// Refusals are dealt with first and end the function, so the switch below sees only actions that
// succeeded.
void onRoomAction(MultipPlayerReceive& vo) {
    // The pending quit is cleared whether it succeeded or was refused, so that later descriptions
    // of the room are accepted again. Answers to other actions leave it alone.
    const uint32_t quitRoom =
        vo.action == MultiplayerActionType::QUIT_ROOM ? std::exchange(MultiplayerRoom::quitRoomId, 0) : 0;
    if (vo.result != 0) {
        constexpr int32_t notInRoom = 8;
        // If quitting room 7 is refused with result 6, roomInfoId becomes 7 again; with result 8
        // he is not in it, so nothing is restored.
        if (quitRoom != 0 && vo.result != notInRoom) MultiplayerRoom::roomInfoId = quitRoom; // he stays
        // Result 1 picks the first text and 9 the last; from 10 on no hint is shown. The result is
        // read as unsigned and is not 0 here, so the index cannot be negative.
        if (vo.result <= std::ssize(refusals)) showHint(refusals[vo.result - 1]);
        return;
    }
    switch (vo.action) {
    case MultiplayerActionType::REMOVE_PLAYER:
        // Raised while roomInfoId still holds the room; the fall through then clears it, as for a
        // start or a quit.
        raise(UiEvent::MULTIP_PLAYER_REMOVE_PLAYER);
        [[fallthrough]];
    case MultiplayerActionType::START:
    case MultiplayerActionType::QUIT_ROOM:
        MultiplayerRoom::roomInfoId = 0;
    }
}

void keepRoom(MultipPlayerRoomInfoReceive& vo) {
    // Both ids use 0 for none, so without the first test a description with room 0 would be
    // dropped whenever no quit is pending.
    if (vo.roomId != 0 && vo.roomId == MultiplayerRoom::quitRoomId) return; // sent before he left
    platform::Ids ids;
    // Empty seats are kept as 0, so a place in the ids matches the same place in the players.
    for (const auto& player : vo.players) ids->push_back(static_cast<int32_t>(player->id));
    MultiplayerRoom::roomInfoId = vo.roomId;
    MultiplayerRoom::roomMaxPlayerNum = vo.maxPlayerNum;
    MultiplayerRoom::roomLeaderName = vo.leaderName;
    MultiplayerRoom::roomInfoPlayerIds = ids;
    MultiplayerRoom::roomInfoPlayerData = vo.players;
    // The event carries no data, so the fields above have to be set before it is raised.
    raise(UiEvent::MULTIP_PLAYER_ROOM_INFO_SHOW);
}

} // namespace

void MultiplayerSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(result);
    const auto count = w.count<uint32_t>(params);
    w.entries(params, 4, [&](uint32_t& param) { w.u32(param); });
    // The message has four places whatever the count says, so the surplus is cut off after
    // reading: a count of 2 leaves two params, a count of 6 leaves four.
    if (w.reading()) params.resize(std::min<int64_t>(count, 4));
}

void MultipPlayerReceive::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    // Depends on the action decoded above, so the action has to be read first.
    if (action == MultiplayerActionType::CREATE_ROOM) w.skip(8); // the new room, which tells itself as well
}

void MultipPlayerRoomListReceiveVo::layout(Wire& w) {
    w.u32s(mapType, mapMode, enterCount, enterMax, currentPage, pageNum, totlePage);
    w.list<uint32_t>(list, [&](MultipPlayerRoomListInfoVo& room) {
        w.u32s(room.roomId, room.currentNum, room.totalNum);
        w.text(room.loaderName, 16);
    });
}

void MultipPlayerRoomInfoReceive::layout(Wire& w) {
    w.u32(roomId);
    w.skip(8);
    w.u32(maxPlayerNum);
    w.text(leaderName, 16);
    w.list<uint32_t>(players, [&](MultipPlayerRoomInfoVo& player) {
        w.u32s(player.id, player.isReady, player.level, player.lookFace);
        w.text(player.userName, 16);
        w.text(player.mapName, 32);
    });
}

void BossDetailReceiveVo::layout(Wire& w) {
    w.i16(action);
    w.i8(status);
    w.i8(sex);
    w.u32(id);
    w.text(name, 32);
    w.text(firstKillName, 32);
}

// Shared by the request for a page and its answer, so both have the same fields in the same order.
void BossTimes::payload(Wire& w) {
    w.i16(action);
    w.i16(result);
    w.i32(aliveBossNum);
    w.i16(page);
    w.list<int16_t>(vec, [&](config::BossTimeVo& boss) { w.u32s(boss.id, boss.time); });
}

void roomMessages(Tables& t) {
    t.game.request<MultiplayerSendVo>(Protocol::MSG_MULTIP_PLAYER);
    t.game.answer<MultipPlayerReceive>(Protocol::MSG_MULTIP_PLAYER, onRoomAction);
    t.game.answer<MultipPlayerRoomListReceiveVo>(Protocol::MSG_MULTIP_PLAYEER_ROOM_LIST,
                                                 config::MultipPlayerEvent::ROOM_LIST_RECEIVE);
    t.game.answer<MultipPlayerRoomInfoReceive>(Protocol::MSG_MULTIP_PLAYER_ROOM_INFO, keepRoom);
    t.game.answer<BossDetailReceiveVo>(Protocol::BOSS_DETAIL, PlayerActionEvents::WORLD_BOSS_DETAIL);
    t.game.request<BossTimeSendVo>(Protocol::BOSS_UPDATE_TIME);
    t.game.answer<BossTimeReceiveVo>(Protocol::BOSS_UPDATE_TIME, PlayerActionEvents::WORLD_BOSS_UPDATE_TIME);
}

} // namespace net

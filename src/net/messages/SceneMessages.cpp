/*
 * Translates messages about movement, drops on the ground, daily counters and deaths into records,
 * and hands them on. Steps, corrections and drops are registered with an event id, the counters
 * are stored in CommonData without an event, and deaths are filtered by their action. Bytes that
 * no field uses are still skipped, since the fields after them would otherwise shift.
 */
#include "net/messages/SceneMessages.h"

#include "config/CommonData.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/RelifeEventList.h"
#include "net/MessageTable.h"

namespace net {

using config::PlayerActionEvents;

void PlayerWalk::payload(Wire& w) {
    w.u32(id);
    w.u16(tileX);
    w.u16(tileY);
    w.u16(action);
    w.u8(dir1);
    w.u8(dir2);
    w.skip(4);
}

// The starting tile is not part of the result. The first tile is found from it with dir1, the
// second from the first with dir2, so the road has one or two cells.
std::vector<engine::Cell> PlayerWalkReceiveVo::getRoad() const {
    std::vector<engine::Cell> road = {engine::Vector2::getNextPos(tileX, tileY, dir1)};
    if (dir2 != 0) road.push_back(engine::Vector2::getNextPos(road[0].x, road[0].y, dir2));
    return road;
}

void PlayerWalkActionReceiveVo::layout(Wire& w) {
    w.i16(action);
    w.i16(prarm);
    w.u32(id);
    w.i16(tileX);
    w.i16(tileY);
}

void MapItemSendVo::layout(Wire& w) {
    w.i32s(action, id);
    w.skip(4);
    w.i32(index);
    w.skip(8);
}

void MapItemReceiveVo::layout(Wire& w) {
    w.u32s(action, id);
    w.u16(tileX);
    w.u16(tileY);
    w.u32(time);
    const auto count = w.count<uint32_t>(items);
    w.skip(4);
    w.entries(items, count, [&](config::PickItemVo& item, int64_t i) {
        w.u32s(item.type, item.color);
        // The message gives only type and color for each item; the rest is derived from the
        // package's id and the item's place. In package 5000 the item with index 2 gets id 7000.
        item.packageID = static_cast<int32_t>(id);
        item.index = static_cast<uint32_t>(i);
        item.id = static_cast<int32_t>(id + item.index * 1000); // so that each has a role id of its own
        item.setSkin(item.type);
    });
}

// Takes only the fields that the login action supplies; playerID and param keep their values, and
// param4 is not used.
void EnterMapActionVo::decode(const LoginAction& answer) {
    tileX = answer.param1;
    tileY = answer.param2;
    dir = answer.param3;
    mapResId = answer.param5;
    id = answer.param6;
}

void ReceMask::layout(Wire& w) {
    w.skip(4);
    // Each counter is one byte on the wire, so it ranges from 0 to 255 although it is kept as an
    // int32_t.
    w.entries(mask, 200, [&](int32_t& counter) { w.u8(counter); });
}

void RelifeReceive::layout(Wire& w) {
    // The record is filled in place, and the handler below passes on the record instead of the
    // message.
    config::DeadVo& dead = *record;
    for (uint32_t* field : {&dead.sAction, &dead.sDeadType, &dead.sRebornPosX, &dead.sRebornPosY})
        w.i16(*field);
    w.i32s(dead.nRebornMapID, dead.idKiller, dead.idBeKILL, dead.nKillerLookface, dead.nKillerSex);
    w.i32s(dead.nParam1, dead.nParam2);
    w.text(dead.szKillerName, 32);
}

void sceneMessages(Tables& t) {
    t.game.request<PlayerWalkVo>(Protocol::PLAYER_WALK);
    t.game.answer<PlayerWalkReceiveVo>(Protocol::PLAYER_WALK, PlayerActionEvents::PLAYER_WALK);
    t.game.answer<PlayerWalkActionReceiveVo>(Protocol::PLAYER_WALK_RETURN,
                                             PlayerActionEvents::MSG_PLAYER_WALK_ACTION);
    t.game.request<MapItemSendVo>(Protocol::PLAYER_MAPITEM);
    t.game.answer<MapItemReceiveVo>(Protocol::PLAYER_MAPITEM, PlayerActionEvents::MAP_ITEM);
    // The new counters replace the whole old list, so nothing from an earlier message remains.
    t.game.answer<ReceMask>(Protocol::MSG_MASKS3,
                            [](ReceMask& vo) { config::CommonData::mask = std::move(vo.mask); });
    t.game.answer<RelifeReceive>(Protocol::MSG_RELIFE, [](RelifeReceive& vo) {
        // Deaths with another action are decoded but raise no event.
        if (vo.record->sAction == config::DeadVo::DeadAction_1)
            raise(config::RelifeEventList::RELIFE_DEAD_COMMAND, vo.record);
    });
}

} // namespace net

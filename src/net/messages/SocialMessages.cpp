#include "net/messages/SocialMessages.h"

#include "config/TextHelpers.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::TeamEventList;

void TeamSendVo::layout(Wire& w) {
    w.i16(action);
    w.i16(param1);
    w.i16(param2);
    w.i16(param3);
    w.u32s(playerId, param4, targetId);
    w.text(palyerName, 64);
    w.text(targetName, 64);
}

void TeamActionReceiveVo::layout(Wire& w) {
    w.u16(action);
    w.u16(usLev);
    w.u16(usPro);
    w.u16(todoParam);
    w.u32s(playerid, mapid, id);
    w.text(playerName, 64);
    w.text(targetName, 64);
}

void TeamVo::fields(config::Fields& f) {
    PlayerVo::fields(f);
    FIELDS(f, isOnline, isLeader);
}

void TeamInfoReceiveVo::layout(Wire& w) {
    w.u32(action);
    w.skip(4);
    w.u32s(teamId, status);
    const auto joined = w.count<uint16_t>(members);
    const auto applied = w.count<uint16_t>(appmembers);
    const auto player = [&](TeamVo& vo) {
        w.text(vo.name, 64);
        w.u32s(vo.id, vo.face, vo.level);
        w.u16(vo.job);
        w.u16(vo.sex);
        w.u32(vo.isOnline);
        w.skip(4);
        w.u16(vo.isLeader);
        w.skip(2);
        w.u32s(vo.score, vo.vip);
    };
    w.entries(members, joined, player);
    w.entries(appmembers, applied, player);
}

void TeamPosition::layout(Wire& w) {
    w.skip(8);
    w.list<uint32_t>(members, [&](TeamPositionVo& vo) {
        w.u32s(vo.memberId, vo.mapId);
        w.u16(vo.memberPositionX);
        w.u16(vo.memberPositionY);
        w.text(vo.memberName, 32);
    });
}

void TeamChangeSceneReceiveVo::layout(Wire& w) {
    w.i32s(id, teamId, leaderId, teamHp, teamMaxHp, teamMp, teamMaxMp, param1, param2);
}

void FriendSendVo::layout(Wire& w) {
    w.u32s(friendId, reply);
    w.i16(action);
    w.skip(14);
    w.u32s(param1, param2);
    // A longer name is neither cut nor filled up; behind it stands how long the frame is up to there.
    size_t width =
        w.reading() ? w.left() - std::min<size_t>(w.left(), 2) : std::max<size_t>(paramStr.size(), 16);
    w.text(paramStr, width);
    size_t length = 4 + 32 + width;
    w.u16(length);
}

void FriendReceiveVo::layout(Wire& w) {
    config::FriendVo& vo = *friend_;
    w.u32s(vo.id, vo.face);
    w.i16(action);
    w.i16(vo.isOnline);
    w.i16(vo.level);
    w.skip(2);
    w.u32(vo.friendShip);
    w.u16(vo.job);
    w.u16(vo.sex);
    w.u32s(vo.mapId, vo.groupID);
    w.text(vo.name, 16);
    if (w.reading() && w.left() < 2) return;
    w.texts(vo.factionName, vo.titleName, vo.mateName, vo.teamName);
}

void socialMessages(Tables& t) {
    t.game.request<TeamSendVo>(Protocol::TEAM_ACTION);
    t.game.answer<TeamActionReceiveVo>(Protocol::TEAM_ACTION, TeamEventList::MSG_TEAM_ACTION);
    t.game.answer<TeamInfoReceiveVo>(Protocol::TEAM_INFO, TeamEventList::MSG_MEMBERS_INFO);
    t.game.answer<TeamPosition>(Protocol::TEAM_POSITION, [](TeamPosition& vo) {
        raise(TeamEventList::TEAM_POS_MAP_INFO, vo.members);
    });
    t.game.answer<TeamChangeSceneReceiveVo>(Protocol::TEAM_CHANGE_SCENE, TeamEventList::TEAM_SCENE_CHANGE);
    t.game.request<FriendSendVo>(Protocol::FRIEND_ACTION);
    t.game.answer<FriendReceiveVo>(Protocol::FRIEND_ACTION, [](FriendReceiveVo& vo) {
        config::FriendVo& player = *vo.friend_;
        for (std::string* text : {&player.factionName, &player.titleName, &player.mateName, &player.teamName})
            *text = config::StringUtil::nullChangeString(*text);
        raise(config::UiEvent::MSG_SOCIAL_FRIEND_LIST, Ref<FriendReceiveVo>(&vo));
    });
}

} // namespace net

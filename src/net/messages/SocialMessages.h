// Teams and contacts.
#pragma once

#include "config/RoleRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// What is asked of a team, and what is announced to it.
struct TeamActionType {
    static constexpr int32_t MSGTEAM_APPLYJOIN = 1;
    static constexpr int32_t MSGTEAM_LEAVE = 2;
    static constexpr int32_t MSGTEAM_ACCEPTINVITE = 3;
    static constexpr int32_t MSGTEAM_INVITE = 4;
    static constexpr int32_t MSGTEAM_AGREEJOIN = 5;
    static constexpr int32_t MSGTEAM_CREATE = 6;
    static constexpr int32_t MSGTEAM_KICKOUT = 7;
    static constexpr int32_t MSGTEAM_CLOSETEAM = 8;
    static constexpr int32_t MSGTEAM_OPENTEAM = 9;
    static constexpr int32_t MSGTEAM_JOINTEAM = 10;
    static constexpr int32_t MSGTEAM_LEAVETEAM = 11;
    static constexpr int32_t MSGTEAM_NOTALLOWTEAM = 12;
    static constexpr int32_t MSGTEAM_OFLEADER = 13;
    static constexpr int32_t MSGTEAM_CHG_NAME_APPLY = 15;
    static constexpr int32_t MSGTEAM_CHG_LEADER_APPLY = 18;
    static constexpr int32_t MSGTEAM_CHG_CONFIG = 19;
    static constexpr int32_t MSGTEAM_SEARCH_TEAM = 22;
    static constexpr int32_t MSGTEAM_SEARCH_ROLE = 23;
    static constexpr int32_t MSG_GENERAL = 24;
    static constexpr int32_t MSGTEAM_ASKINFO = 24;
    static constexpr int32_t MSGTEAM_DENY_INVITE = 31;
    static constexpr int32_t MSGTEAM_DENY_APPLY = 32;
    static constexpr int32_t MSGTEAM_MEMMBER_APPLY = 33;
    static constexpr int32_t MSGTEAM_TARGET_INTEAM = 35;
    static constexpr int32_t MSGTEAM_USER_INTEAM = 36;
    static constexpr int32_t MSGTEAM_INVEITE_INFO = 37;
    static constexpr int32_t MSGTEAM_REFUSE_INVITE_SOMEONT = 38;
    static constexpr int32_t MSGTEAM_SUPER_MAKE_TEAM = 39;
    static constexpr int32_t MSGTEAM_UPDATA_TEAMMEMBER_ONLINESTATE = 40;
    static constexpr int32_t MSGTEAM_CHG_FORMATION = 41;
    static constexpr int32_t MSGTEAM_QUERY_MEMBER_POS = 50;
    static constexpr int32_t MSGTEAM_ACTIVE_FORMATION_FAILED = 51;
    static constexpr int32_t MSGTEAM_TARGET_TEAM = 52;
    static constexpr int32_t MSGTEAM_INVITED_MATCH = 55;
    static constexpr int32_t MSGTEAM_APPLICATION_MATCH = 56;
    static constexpr int32_t MSGTEAM_MEMBERSET = 57;
    static constexpr int32_t MSGTEAM_QUERY_PLAYER_TEAM_INFO = 60;
    static constexpr int32_t MSGTEAM_TARGET_TEAM_NOT_FOUND = 61;
    static constexpr int32_t MSGTEAM_OTHER_OFFLINE = 62;
};
struct TeamSendVo : SendVo, TeamActionType {
    TeamSendVo(int32_t action = 0, int32_t playerId = 0)
        : SendVo(Protocol::TEAM_ACTION), action(action), playerId(playerId) {}
    int32_t action;
    int32_t playerId;
    int32_t targetId = 0; // of a request for information: the `id` of an invitation, 0 for the hero's team
    std::string palyerName, targetName;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0;

    void layout(Wire& w) override;
};
struct TeamActionReceiveVo : ReceiveVo, TeamActionType {
    int32_t action = 0;
    int32_t usLev = 0, usPro = 0, todoParam = 0;
    int32_t playerid = 0;
    int32_t mapid = 0;
    int32_t id = 0;
    std::string playerName, targetName;

    void layout(Wire& w) override;
};

struct TeamVo : config::PlayerVo {
    static constexpr int32_t ONLINE = 1;
    static constexpr int32_t UNLINE = 0;
    static constexpr int32_t TEAM_LEADER = 1;
    static constexpr int32_t NO_TEAM_LEADER = 0;

    int32_t isOnline = 0;
    int32_t isLeader = 0;

    void fields(config::Fields& f) override;
};
struct TeamInfoReceiveVo : ReceiveVo {
    static constexpr int32_t MSG_TEAMMEMBER_ANSWERINFO = 4; // the answer that brings the lists

    int32_t action = 0;
    int32_t teamId = 0;
    int32_t status = 0;
    std::vector<platform::Ref<TeamVo>> members;
    std::vector<platform::Ref<TeamVo>> appmembers; // who asks to join

    void layout(Wire& w) override;
};

// Where a member is.
struct TeamPositionVo : platform::Object {
    static constexpr int32_t MSGTEAMPOS_POS = 1;
    static constexpr int32_t MSG_TEAMMAPPOS_POS = 2;

    int32_t memberId = 0;
    int32_t mapId = 0;
    int32_t memberPositionX = 0, memberPositionY = 0; // tile
    std::string memberName;
};
struct TeamPosition : ReceiveVo {
    std::vector<platform::Ref<TeamPositionVo>> members;
    void layout(Wire& w) override;
};

// A player's team, health and mana, when he changes the scene or comes into view.
struct TeamChangeSceneReceiveVo : ReceiveVo {
    int32_t id = 0;
    int32_t teamId = 0; // 0 or less: none
    int32_t leaderId = 0;
    int32_t teamHp = 0, teamMaxHp = 0, teamMp = 0, teamMaxMp = 0;
    int32_t param1 = 0, param2 = 0;

    void layout(Wire& w) override;
};

struct FriendActionType {
    static constexpr int32_t ADD_FRIEND = 1;
    static constexpr int32_t FRIEND_ONLINE = 12;
    static constexpr int32_t FRIEND_DOWNLINE = 13;
    static constexpr int32_t INIT_FRIEND_LIST = 15; // one contact of the hero's lists
    static constexpr int32_t ADD_FRIEND_FAIL = 23;
    static constexpr int32_t ADD_FRIEND_SUCCESS = 24;
    static constexpr int32_t DELETE_FRIEND = 27;
    static constexpr int32_t DELETE_FRIEND_FAIL = 28;
};
struct FriendSendVo : SendVo, FriendActionType {
    static constexpr int32_t FRIEND_AGREEADD = 38;
    static constexpr int32_t FRIEND_QUERYPLAYER = 110; // by name

    FriendSendVo() : SendVo(Protocol::FRIEND_ACTION) {}
    int32_t action = 0;
    int32_t friendId = 0;
    int32_t reply = 1;
    int32_t param1 = 0;
    int32_t param2 = 0; // the list: 1 friends, 2 near, 3 temporary, 4 enemies
    std::string paramStr;

    void layout(Wire& w) override;
};
struct FriendReceiveVo : ReceiveVo, FriendActionType {
    static constexpr int32_t FRIEND_QUERYPLAYER = 111; // the player that was found

    int32_t action = 0;
    platform::Ref<config::FriendVo> friend_ = platform::make<config::FriendVo>();

    void layout(Wire& w) override;
};

} // namespace net

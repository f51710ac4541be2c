/*
 * Fills the server's handler tables once, by login action, by small action and by protocol, for
 * requests that arrive later. The handlers send what the Player object holds (skills, settings,
 * coins, level) and otherwise constants or zeros. The settings are the one thing stored here: a
 * save replaces them as a whole and the settings query sends them back. Handlers use player.guest
 * without testing it, so they need a player whose client is connected.
 */
#include "world/Session.h"

#include "net/messages/CharacterMessages.h"
#include "net/messages/CombatMessages.h"
#include "net/messages/DungeonMessages.h"
#include "net/messages/PetMessages.h"
#include "net/messages/SceneMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SocialMessages.h"
#include "platform/core/Clock.h"

namespace world {

using net::Protocol;
using Action = net::MsgLoginActionVo;
using Small = net::PlayerSmallActionType;

static void tellSkills(Player& player) {
    using Skills = net::UseSkillSyncReceVo;
    // The first message has the whole list; the second has only the end flag and the owner, so the
    // order of the two actions matters.
    for (const int32_t action :
         {Skills::MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC, Skills::MSGMAGICLIST_ACTION_END_FLAG})
        player.guest->send<Skills>(Protocol::PLAYER_SKILL_SYNC, [&](auto& vo) {
            vo.action = action;
            vo.ownerid = player.role->id;
            if (action == Skills::MSGMAGICLIST_ACTION_SEND_USER_ALL_MAGIC) vo.skills = player.skills;
        });
}

static void tellSettings(Player& player) {
    player.guest->send<net::DataSaveReceiveVo>(Protocol::MSG_DATASAVA, [&](auto& vo) {
        // The cast limits the assignment to the DataSave part of the message. The action is set
        // after it, so the copied settings can't overwrite it.
        static_cast<net::DataSave&>(vo) = player.settings;
        vo.action = net::DataSaveReceiveVo::INIT;
    });
}

void answerSession(GameServer& server) {
    server.loginActions[Action::MSG_LOGIN_ACTION_FEEPOINT] = [](Player& player) {
        // The clock counts milliseconds, too many for an int32_t, so the division comes before the
        // cast: 1'000'000'000'000 becomes 1'000'000'000 seconds.
        GameServer::tellLoginAction(player, {.action = Action::MSG_LOGIN_ACTION_FEEPOINT,
                                             .param5 = int32_t(platform::clock().epoch() / 1000)});
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYSKILLLIST] = tellSkills;
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYUSERKEYLIST] = tellSettings;
    server.reply<net::DataSaveSendVo>(Protocol::MSG_DATASAVA,
                                      [](Player& player, const auto& saved) { player.settings = saved; });
    server.loginActions[Action::MSG_LOGIN_ACTION_UPDATETEAMINFO] = [](Player& player) { // he has none
        player.guest->send<net::TeamInfoReceiveVo>(Protocol::TEAM_INFO, [](auto& vo) {
            vo.action = net::TeamInfoReceiveVo::MSG_TEAMMEMBER_ANSWERINFO;
        });
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYUSERATTRIBUTE] = [](Player& player) {
        player.guest->send<net::UserAttVo>(Protocol::USER_ATT, [&](auto& vo) {
            vo.id = player.role->id;
            vo.action = 1; // first values
            vo.attributes = {{net::UserAttType::COINS, uint32_t(player.role->coins)},
                             {net::UserAttType::LEVEL, uint32_t(player.role->level)}};
        });
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYMOUNTMIRAGEINFO] = [](Player& player) {
        player.guest->send<net::MriageReceiveVo>(
            Protocol::MSG_MRIAGE, [](auto& vo) { vo.action = net::MriageReceiveVo::MRIAGE_REFRESH; });
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYDAYMASK3] = [](Player& player) {
        // Brings the mask to its full length of 200 counters; what resize adds is 0.
        player.guest->send<net::ReceMask>(Protocol::MSG_MASKS3, [](auto& vo) { vo.mask.resize(200); });
    };
    server.loginActions[Action::MSG_LOGIN_ACTION_QUERYSTORYFBINFO] = [](Player& player) {
        constexpr uint32_t entries = 5; // a day, and all are left
        player.guest->send<net::StoryFbReceiveVo>(Protocol::MSG_STORYFB, [&](auto& vo) {
            vo.action = net::StoryFbReceiveVo::MSG_STORYFB_UPDATE;
            vo.param1 = vo.param2 = entries;
        });
        player.guest->send<net::SweepReceiveVo>(
            Protocol::MSG_STORY_SWEEP, [](auto& vo) { vo.action = net::SweepReceiveVo::MSG_SWEEP_INFO; });
    };

    // Counters that all stand at 0.
    struct Counters {
        // The code of the request and the code of its answer.
        int32_t asked, answered;
        size_t params;
    };
    for (const Counters& c : {Counters{Small::MSG_SMALL_ACTION_QUERYUSERSOMECOUNT,
                                       Small::MSG_SMALL_ACTION_RETURNUSERSOMECOUNT, 6},
                              Counters{Small::SYS_COINS_TREE_TIME, Small::SYS_COINS_TREE_TIME_RETURN, 3}})
        server.smallActions[c.asked] = [c](Player& player, const auto&) {
            // The handler holds a copy of c, because the list that the loop runs over is gone by
            // the time a request comes. The parentheses make a vector of that many zeros, six for
            // the first entry; braces would mean a list with the number itself in it.
            GameServer::tellSmallAction(player, c.answered, std::vector<int32_t>(c.params));
        };
    server.smallActions[Small::MSG_REQUEST_PETCARD_MAXBAG] = [](Player& player, const auto&) {
        GameServer::tellSmallAction(player, Small::MSG_PETCARD_MAXBAG, {0, 100});
    };
    // A value that the server keeps for the player: whose, which, and the value itself.
    server.smallActions[Small::MSG_SMALL_ACTION_QueryUserTmpData] = [](Player& player, const auto& params) {
        // The kind asked for goes back unchanged with the value 0: kind 7 asked by role 12 gives
        // {12, 7, 0}.
        GameServer::tellSmallAction(player, Small::MSG_SYNC_USERTEMPDATA, {player.role->id, params[0], 0});
    };
}

} // namespace world

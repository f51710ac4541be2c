// Teams: the players whose roles have the same team id. The one with the lowest id leads.

#include "net/messages/SocialMessages.h"
#include "world/Feature.h"

#include <algorithm>

namespace world {

namespace {

using net::TeamSendVo;

std::vector<Ref<Player>> membersOf(World& world, int32_t teamId) {
    std::vector<Ref<Player>> members;
    for (const auto& player : world.game->players())
        if (teamId > 0 && player->role->teamId == teamId) members.push_back(player);
    std::ranges::sort(members, {}, [](const Ref<Player>& member) { return member->id(); });
    return members;
}

void sendMembers(Player& player, int32_t teamId) {
    player.send<net::TeamInfoReceiveVo>(Protocol::TEAM_INFO, [&](auto& list) {
        list.action = net::TeamInfoReceiveVo::MSG_TEAMMEMBER_ANSWERINFO;
        list.teamId = teamId;
        for (const auto& member : membersOf(player.world, teamId)) {
            const auto entry = platform::make<net::TeamVo>();
            entry->id = member->id();
            entry->name = member->role->name;
            entry->face = member->role->face;
            entry->sex = member->role->sex;
            entry->level = member->role->level;
            entry->isOnline = member->online();
            entry->isLeader = list.members.empty();
            list.members.push_back(entry);
        }
    });
}

void sendBars(Player& player, const TeamSendVo& request) {
    const Player* const member = findPlayer(player.world, request.playerId);
    if (!member) return;
    const config::PlayerVo& role = *member->role;
    const auto team = membersOf(player.world, role.teamId);
    player.send<net::TeamChangeSceneReceiveVo>(Protocol::TEAM_CHANGE_SCENE, [&](auto& bars) {
        bars.id = role.id;
        bars.teamId = role.teamId;
        bars.leaderId = team.empty() ? 0 : team.front()->id();
        bars.teamHp = int32_t(role.hp);
        bars.teamMaxHp = int32_t(role.maxHp);
        bars.teamMp = int32_t(role.mp);
        bars.teamMaxMp = int32_t(role.maxMp);
    });
}

void sendMap(Player& player, const Params& params) {
    const Player* const member = findPlayer(player.world, params[0]);
    sendSmallAction(player, Small::QUERY_PLAYER_POS_RECEIVE,
                    {params[0], params[1], member ? member->role->mapId : 0});
}

// Tells the members of the player's team who is in it now.
void tellTeam(Player& player) {
    for (const auto& member : membersOf(player.world, player.role->teamId))
        sendMembers(*member, player.role->teamId);
}

void acceptInvitation(Player& player, const TeamSendVo& request) {
    const Player* const inviter = findPlayer(player.world, request.playerId);
    const int32_t teamId = inviter ? inviter->role->teamId : 0;
    const auto announce = [&](Player& listener, int32_t action) {
        listener.send<net::TeamActionReceiveVo>(Protocol::TEAM_ACTION, [&](auto& event) {
            event.action = action;
            event.playerid = player.id();
            event.playerName = player.role->name;
        });
    };
    if (teamId == 0) return announce(player, TeamSendVo::MSGTEAM_TARGET_TEAM_NOT_FOUND);
    player.role->teamId = teamId;
    for (const auto& member : membersOf(player.world, teamId))
        announce(*member, TeamSendVo::MSGTEAM_JOINTEAM);
}

} // namespace

void addTeam(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_UPDATETEAMINFO,
                      [](Player& player) { sendMembers(player, player.role->teamId); });
    world.answer<TeamSendVo>(
        Protocol::TEAM_ACTION, TeamSendVo::MSGTEAM_ASKINFO, [](Player& player, const auto& request) {
            sendMembers(player, request.targetId != 0 ? request.targetId : player.role->teamId);
        });
    world.answer<TeamSendVo>(Protocol::TEAM_ACTION, TeamSendVo::MSGTEAM_QUERY_PLAYER_TEAM_INFO, sendBars);
    world.answer<TeamSendVo>(Protocol::TEAM_ACTION, TeamSendVo::MSGTEAM_ACCEPTINVITE, acceptInvitation);
    world.smallAction(Small::QUERY_PLAYER_POS_SEND, sendMap);
    world.onLogin(tellTeam);
    world.heroOption("team", [](Player& player, const Word& value) {
        player.role->teamId = int32_t(value.number());
        tellTeam(player);
    });
}

} // namespace world

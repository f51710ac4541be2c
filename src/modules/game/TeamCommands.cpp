/*
 * Turns the team's messages into changes of the shared team pool and raises the events that make
 * views redraw. Most team events do not edit the members themselves: they request a new list, and
 * keepMembers rebuilds the pool from it. Between two lists, the messages about health and places
 * change single fields of the members already there. The flag over a player's head is kept apart
 * from this, in the pool of all roles.
 */
#include "modules/game/TeamCommands.h"

#include "config/events/FlyIconEventList.h"
#include "config/events/MapEvent.h"
#include "config/events/TeamEventList.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/chat/MsgCommands.h"
#include "modules/scene/RoleCanvas.h"
#include "modules/scene/roles/Player.h"
#include "modules/social/SocialNetAction.h"
#include "net/Handlers.h"
#include "net/MessageTable.h"
#include "net/messages/ChatMessages.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "platform/text/Markup.h"
#include "stores/CustomRoles.h"
#include "stores/Hero.h"
#include "stores/SetupData.h"
#include "stores/StoryCommon.h"
#include "stores/TeamCustomRoles.h"
#include "widgets/Ask.h"

namespace modules::game {

using config::TeamEventList;
using config::UiEvent;
using net::raise;
using stores::CustomPools;
using Action = net::TeamActionType;
namespace requests = social::SocialNetAction;

namespace {

// The flag over a player's head.
enum Flag : int32_t { noTeam, leader, mate, stranger };

// He may not have a figure yet.
void showFlag(int32_t id, Flag flag) {
    // The flag goes into the role's record first, so it is kept even when there is no figure to
    // show it.
    CustomPools::customRoles().update(id, "teamType", flag);
    if (auto* const player = scene::RoleCanvas::figure<scene::Player>(id)) player->showTeam(flag);
}

void forgetTeam() {
    CustomPools::teamCustomRoles().clear();
    raise(UiEvent::SOCIAL_UPDATE_TEAM_INFO);
}

// Replaces the team with the list received. An empty list counts as the hero's own and so leaves
// an empty team. A list without the hero is kept only while a request is open, so the pool can
// hold a team he is not in; code that needs his membership has to look for his id.
void keepMembers(const net::TeamInfoReceiveVo& list) {
    if (list.action != net::TeamInfoReceiveVo::MSG_TEAMMEMBER_ANSWERINFO) return;
    // The list of an inviter's team may come when the hero has another team, or after the player's answer, or
    // he did not get into that team.
    const bool isOwn =
        list.members.empty() || stores::findRecord(list.members, &net::TeamVo::id, stores::heroId());
    auto& team = CustomPools::teamCustomRoles();
    // With the hero's pool on team 5, a list of team 9 without him is dropped here. A list of team
    // 5 without him goes on, for it means that he is no longer a member.
    if (!isOwn && team.isInTeam() && list.teamId != team.teamId) return;
    // Without an open request there is no use for a team that lacks the hero, so whatever the pool
    // still holds is forgotten.
    if (!isOwn && stores::TeamData::getInstance().requestList->empty()) return forgetTeam();
    // Starting from an empty pool removes members who are missing from the new list. The team's id
    // and leader are set after this, so that clearing cannot undo them.
    team.clear();
    team.teamId = list.teamId;
    for (const auto& member : list.members) {
        if (member->isLeader == net::TeamVo::TEAM_LEADER) team.leaderId = member->id;
        team.add(member);
        // Attributes are requested member by member, but the places below with one request for the
        // whole team.
        requests::requestTeamAttInit(member->id);
    }
    requests::requestTeamsMapPos();
    for (const auto& applicant : list.appmembers) team.addAppTeam(applicant);
    stores::TeamLogic::checkAppNum(); // it depends on the members, too
    raise(UiEvent::SOCIAL_UPDATE_TEAM_INFO);
}

// Accepts an invitation or an application at once if the player has chosen so, or else calls him to it.
void acceptOrAsk(void (*accept)(int32_t), int32_t playerId) {
    // The function passed in decides what accepting means, so invitations and applications share
    // the player's setting. The views are told in both cases.
    if (stores::SetupData::isAutoAgreeTeam)
        accept(playerId);
    else
        raise(config::FlyIconEventList::SHOW_TEAM_APP);
    raise(UiEvent::SOCIAL_UPDATE_TEAM_INFO);
}

constexpr struct {
    int32_t action;
    std::string_view text; // follows the player's name
} announcements[] = {
    {Action::MSGTEAM_LEAVE, "离开队伍!"},
    {Action::MSGTEAM_KICKOUT, "被踢出队伍!"},
    {Action::MSGTEAM_CHG_LEADER_APPLY, "成为队长!"},
    {Action::MSGTEAM_JOINTEAM, "加入队伍!"},
};

// First announces the event in the team channel if it has a text, then acts on it by its kind. An
// action without a case below changes nothing.
void onTeamEvent(const net::TeamActionReceiveVo& event) {
    // The name goes into texts with markup, so characters in it must not be read as such. The
    // invitation below is stored with the name as it came.
    const std::string name = platform::escapeMarkup(event.playerName);
    for (const auto& [action, text] : announcements)
        if (action == event.action) chat::announce(net::ChannelType::TXTATR_TEAM, name + std::string(text));

    switch (event.action) {
    case Action::MSGTEAM_LEAVE:
        // When another player leaves, a new list shows who remains. When the hero leaves, the team
        // is dropped at once, without waiting for an answer.
        if (event.playerid != stores::heroId()) return requests::requestTeamInfo();
        forgetTeam();
        return showFlag(event.playerid, noTeam);
    case Action::MSGTEAM_INVITE:
        // During a sweep an invitation is dropped before it is noted, so the player is neither
        // asked nor joined to the team.
        if (stores::StoryCommon::getInstance().ifSweeping) return;
        // The invitation is entered before the list of its team is requested, because keepMembers
        // does not keep a list without the hero when no request is open.
        stores::TeamLogic::addTeam(event.playerid, event.playerName);
        requests::requestTeamInfo(event.id);
        return acceptOrAsk(requests::acceptInvite, event.playerid);
    case Action::MSGTEAM_APPLYJOIN:
        requests::requestTeamInfo();
        return acceptOrAsk(requests::acceptTeam, event.playerid);
    case Action::MSGTEAM_DENY_APPLY:
        // A hero who is in a team by now gets a fresh list instead of a message about the refusal.
        if (CustomPools::teamCustomRoles().has(stores::heroId())) return requests::requestTeamInfo();
        return widgets::hint("你的申请加入" + name + "的队伍被拒绝");
    case Action::MSGTEAM_TARGET_TEAM_NOT_FOUND:
        forgetTeam();
        return widgets::hint("队伍不存在");
    case Action::MSGTEAM_OTHER_OFFLINE:
        requests::requestTeamInfo();
        return widgets::hint("该玩家已离线");
    case Action::MSGTEAM_CREATE:
    case Action::MSGTEAM_KICKOUT:
    case Action::MSGTEAM_CHG_LEADER_APPLY:
    case Action::MSGTEAM_JOINTEAM:
    case Action::MSGTEAM_UPDATA_TEAMMEMBER_ONLINESTATE:
        return requests::requestTeamInfo();
    }
}

void keepBars(const net::TeamChangeSceneReceiveVo& player) {
    auto& team = CustomPools::teamCustomRoles();
    team.update(player.id, "hp", player.teamHp);
    team.update(player.id, "maxHp", player.teamMaxHp);
    team.update(player.id, "mp", player.teamMp);
    team.update(player.id, "maxMp", player.teamMaxMp);
    // The event carries the player's id and is raised for players outside the team as well; the
    // pool is not asked first.
    raise(TeamEventList::TEAM_MAIN_INFO_REFRESH, player.id);

    // The order of the tests decides. A teamId of 0 gives noTeam, and a leader gets his flag even
    // if the team is a foreign one. For player 7 of a team led by player 4, the pool decides
    // between mate and stranger.
    if (player.teamId <= 0) return showFlag(player.id, noTeam);
    if (player.id == player.leaderId) return showFlag(player.id, leader);
    showFlag(player.id, team.has(player.id) ? mate : stranger);
}

void keepPlaces(const std::vector<platform::Ref<net::TeamPositionVo>>& places) {
    auto& team = CustomPools::teamCustomRoles();
    for (const auto& place : places) {
        team.update(place->memberId, "mapId", place->mapId);
        team.update(place->memberId, "tileX", place->memberPositionX);
        team.update(place->memberId, "tileY", place->memberPositionY);
    }
    // Raised once after the loop, so the map redraws a single time for all places.
    raise(config::MapEvent::REFRESH_TEAM_POS_MAP);
}

// Where one member of the hero's team is. The last of them brings a 1.
void keepMap(const net::PlayerSmallActionReceiveVo& answer) {
    // The parameters are the member's id, the mark of the last answer and the map's id, in this
    // order. Waiting for the mark spares the views a redraw for each member.
    CustomPools::teamCustomRoles().update(answer.params[0], "mapId", answer.params[2]);
    if (answer.params[1] == 1) raise(UiEvent::SOCIAL_UPDATE_TEAM_INFO);
}

} // namespace

void addTeamCommands(framework::Application& application) {
    application.addCommand(TeamEventList::MSG_MEMBERS_INFO, keepMembers);
    application.addCommand(TeamEventList::MSG_TEAM_ACTION, onTeamEvent);
    application.addCommand(TeamEventList::TEAM_SCENE_CHANGE, keepBars);
    application.addCommand(TeamEventList::TEAM_POS_MAP_INFO, keepPlaces);
    // This answer comes as a small action and not as a message of its own, so it is hooked to its
    // action code.
    net::SmallActions::handlers[net::PlayerSmallActionType::QUERY_PLAYER_POS_RECEIVE].on(&application,
                                                                                         keepMap);
}

} // namespace modules::game

// Teams: the players whose roles have the same team id. Unless one was made leader, the lowest id leads.

#include "net/messages/SocialMessages.h"
#include "world/features/Social.h"

#include <algorithm>
#include <set>

namespace world {

namespace {

using net::TeamSendVo;
using Action = net::TeamActionType;

// join turns a newcomer away once this many are in, so the fifth member is the last.
constexpr size_t teamSize = 5;
enum Refusal : int32_t { inTeam = 5, teamFull = 7, hasTeam = 12, declined = 17 }; // hints of the client

// Holds only what roles don't: who was made leader (0 for nobody) and the ids of players with an
// open invitation or application. Membership itself is each role's teamId, so the two must be
// changed together.
struct Team {
    int32_t leader = 0;
    std::set<int32_t> invited, applicants;
};

// create increments lastId before using it, so the first team made by a player gets 1001.
struct Teams {
    std::map<int32_t, Team> byId;
    int32_t lastId = 1000; // the lower ones are for scripts
};

// An unknown id gets an empty Team on the spot, so the lookup can't fail. That holds for id 0 too,
// which stands for having no team.
Team& teamWithId(World& world, int32_t id) {
    return world.state<Teams>().byId[id];
}

// Searches all players of the game, absent ones included. Id 0 gives an empty list, as otherwise
// everybody without a team would form one.
std::vector<Player*> membersOf(World& world, int32_t teamId) {
    std::vector<Player*> members;
    for (const auto& player : world.game->players())
        if (teamId > 0 && player->role->teamId == teamId) members.push_back(player.get());
    const int32_t leader = teamWithId(world, teamId).leader;
    // The pair sorts false before true, so the leader comes first and the others follow by id.
    // With members 3, 5 and 8 and leader 5 the order is 5, 3, 8. If the recorded leader is 0 or no
    // longer a member, it is 3, 5, 8 and 3 leads. Other methods rely on front() being the leader.
    std::ranges::sort(members, {},
                      [=](Player* member) { return std::pair(member->id() != leader, member->id()); });
    return members;
}

// Without a team the list is empty, so such a player leads nobody.
bool leads(Player& player) {
    const auto members = teamOf(player);
    return !members.empty() && members.front() == &player;
}

Ref<net::TeamVo> entryOf(Player& player) {
    const auto entry = make<net::TeamVo>();
    entry->id = player.id();
    entry->name = player.role->name;
    entry->face = player.role->face;
    entry->sex = player.role->sex;
    entry->level = player.role->level;
    entry->isOnline = isPresent(player);
    entry->isLeader = leads(player);
    return entry;
}

// With team 0 the list goes out empty, which is how depart clears the client's view of the team.
void sendMembers(Player& player, int32_t teamId) {
    player.send<net::TeamInfoReceiveVo>(Protocol::TEAM_INFO, [&](auto& list) {
        list.action = net::TeamInfoReceiveVo::MSG_TEAMMEMBER_ANSWERINFO;
        list.teamId = teamId;
        for (Player* const member : membersOf(player.world, teamId)) list.members.push_back(entryOf(*member));
        for (const int32_t id : teamWithId(player.world, teamId).applicants)
            list.appmembers.push_back(entryOf(*findPlayer(player.world, id)));
    });
}

// The returned filler keeps a reference to the role, not a copy, so it must be used while the
// member still exists. Both callers pass it straight to a send.
auto barsOf(const Player& member) {
    return [&role = *member.role](net::TeamChangeSceneReceiveVo& bars) {
        bars.id = role.id;
        bars.teamId = role.teamId;
        bars.leaderId = role.teamLeaderId;
        bars.teamHp = int32_t(role.hp);
        bars.teamMaxHp = int32_t(role.maxHp);
        bars.teamMp = int32_t(role.mp);
        bars.teamMaxMp = int32_t(role.maxMp);
    };
}

// An unknown player id gets no answer at all.
void sendBars(Player& player, const TeamSendVo& request) {
    if (const Player* const member = findPlayer(player.world, request.playerId))
        player.send<net::TeamChangeSceneReceiveVo>(Protocol::TEAM_CHANGE_SCENE, barsOf(*member));
}

// All who see a player see his flag change.
void showFlag(const Player& player) {
    player.world.scene->tell<net::TeamChangeSceneReceiveVo>(placeOf(player), Protocol::TEAM_CHANGE_SCENE,
                                                            barsOf(player));
}

// Everybody carries the flag of a leader or of a member.
void noteLeader(World& world, int32_t teamId) {
    const auto members = membersOf(world, teamId);
    for (Player* const member : members) {
        // front() is read only inside the loop, so an emptied team does no harm here.
        member->role->teamLeaderId = members.front()->id();
        showFlag(*member);
    }
}

// Returns the two parameters as they came, with the map's id added, or 0 if the player isn't
// found.
void sendMap(Player& player, const Params& params) {
    const Player* const member = findPlayer(player.world, params[0]);
    sendSmallAction(player, Small::QUERY_PLAYER_POS_RECEIVE,
                    {params[0], params[1], member ? member->role->mapId : 0});
}

// Tells the members of the player's team who is in it now.
void tellTeam(Player& player) {
    for (Player* const member : teamOf(player)) sendMembers(*member, player.role->teamId);
}

// Tells a player of something that concerns `subject`.
void sendEvent(Player& player, int32_t action, const Player& subject) {
    // The team id is the subject's at the moment of sending. After depart has cleared it, the
    // event carries 0.
    player.send<net::TeamActionReceiveVo>(Protocol::TEAM_ACTION, [&](auto& event) {
        event.action = action;
        event.playerid = subject.id();
        event.playerName = subject.role->name;
        event.id = subject.role->teamId;
    });
}

// Takes a list instead of a team id so that depart can pass the members as they were before
// somebody left.
void announce(const std::vector<Player*>& members, int32_t action, const Player& subject) {
    for (Player* const member : members) sendEvent(*member, action, subject);
}

// A player who already has a team keeps it and is merely told of it again.
void create(Player& player) {
    if (player.role->teamId == 0) {
        // The id has to be in the role before noteLeader runs, since membersOf finds members by
        // it.
        player.role->teamId = ++player.world.state<Teams>().lastId;
        teamWithId(player.world, player.role->teamId).leader = player.id();
        noteLeader(player.world, player.role->teamId);
    }
    sendEvent(player, Action::MSGTEAM_CREATE, player);
}

void depart(Player& player, int32_t action) {
    // Taken before the id is cleared, so that the one who goes also hears of it and the successor
    // can be read from it.
    const auto members = teamOf(player);
    const int32_t teamId = std::exchange(player.role->teamId, 0);
    Team& team = teamWithId(player.world, teamId);
    // The list starts with the leader, so members[1] is the lowest id among the rest: if 5 leaves
    // 5, 3, 8, then 3 leads. The last one to go leaves 0.
    if (team.leader == player.id()) team.leader = members.size() > 1 ? members[1]->id() : 0;
    player.role->teamLeaderId = 0;
    announce(members, action, player);
    sendMembers(player, 0);
    showFlag(player);
    // Runs last and with the saved id, since the player's own is 0 by now. It gives those who
    // remain their new leader's flag.
    noteLeader(player.world, teamId);
}

// False when the team is full or gone, or the player has another.
bool join(Player& player, Player& member) {
    // A size of 0 means that the member has no team any more.
    const size_t size = teamOf(member).size();
    if (size == 0 || size >= teamSize || player.role->teamId != 0) return false;
    // Records the present leader before the newcomer counts as a member. Otherwise, in a team of 7
    // and 9 where nobody was made leader, a joining 3 would take over as the lowest id.
    teamWithId(player.world, member.role->teamId).leader = teamOf(member).front()->id();
    player.role->teamId = member.role->teamId;
    noteLeader(player.world, player.role->teamId);
    announce(teamOf(player), Action::MSGTEAM_JOINTEAM, player);
    return true;
}

void acceptInvitation(Player& player, Player& inviter) {
    // The erase uses up the invitation even if joining then fails, so another try needs a new one.
    // It is looked up in the inviter's present team, so one from a team he has left doesn't count.
    const bool invited = teamWithId(player.world, inviter.role->teamId).invited.erase(player.id()) > 0;
    if (invited && join(player, inviter)) return;
    if (!invited || inviter.role->teamId == 0)
        return sendEvent(player, Action::MSGTEAM_TARGET_TEAM_NOT_FOUND, inviter);
    // The inviter has a team, so join can have failed for two reasons only: the player is in a
    // team already, or this one is full.
    hint(player, player.role->teamId != 0 ? inTeam : teamFull);
    sendMembers(player, player.role->teamId);
}

void answerApplicant(Player& leader, Player& applicant, bool accept) {
    const bool applied =
        leads(leader) && teamWithId(leader.world, leader.role->teamId).applicants.erase(applicant.id());
    if (applied && accept && join(applicant, leader)) return;
    // The applicant hears the same refusal whether the leader declined or join failed. Only the
    // leader is told why it failed.
    if (applied) sendEvent(applicant, Action::MSGTEAM_DENY_APPLY, leader);
    if (applied && accept) hint(leader, applicant.role->teamId != 0 ? hasTeam : teamFull);
    sendMembers(leader, leader.role->teamId);
}

// Inviting somebody who has a team is an application to that team.
void invite(Player& player, Player& other) {
    if (&other == &player) return;
    if (!isPresent(other)) return sendEvent(player, Action::MSGTEAM_OTHER_OFFLINE, other);
    if (other.role->teamId != 0) {
        if (player.role->teamId != 0) return hint(player, hasTeam);
        Player& leader = *teamOf(other).front();
        if (!isPresent(leader)) return showHint(player, "该队伍的队长不在线");
        // Recorded before anybody can answer, because answerApplicant ignores an applicant who
        // isn't in the set.
        teamWithId(player.world, other.role->teamId).applicants.insert(player.id());
        answerAsTownsman(leader, [&player](Player& townsman) { answerApplicant(townsman, player, true); });
        return sendEvent(leader, Action::MSGTEAM_APPLYJOIN, player);
    }
    // The team must exist first, as the invitation is kept under its id. Inviting the same player
    // twice leaves one entry in the set.
    if (player.role->teamId == 0) create(player);
    teamWithId(player.world, player.role->teamId).invited.insert(other.id());
    sendEvent(other, Action::MSGTEAM_INVITE, player);
    answerAsTownsman(other, [&player](Player& townsman) { acceptInvitation(townsman, player); });
}

// A leader can't command himself, so he can neither kick himself out nor hand the lead to himself.
bool commands(Player& leader, Player& member) {
    return leads(leader) && &member != &leader && member.role->teamId == leader.role->teamId;
}

void addRequests(World& world) {
    // Looks up the other player for the handlers. Even those that ignore him, create and leave,
    // run only if the request names a player who is found.
    const auto about = [&world](int32_t action, std::function<void(Player&, Player&)> handler) {
        world.answer<TeamSendVo>(
            Protocol::TEAM_ACTION, action, [handler](Player& player, const TeamSendVo& request) {
                Player* const other = findPlayer(player.world, request.playerId);
                other ? handler(player, *other) : sendEvent(player, Action::MSGTEAM_OTHER_OFFLINE, player);
            });
    };
    about(Action::MSGTEAM_CREATE, [](Player& player, Player&) { create(player); });
    about(Action::MSGTEAM_LEAVE, [](Player& player, Player&) { depart(player, Action::MSGTEAM_LEAVE); });
    about(Action::MSGTEAM_INVITE, invite);
    about(Action::MSGTEAM_ACCEPTINVITE, acceptInvitation);
    // The inviter gets the hint only if there was an invitation to decline.
    about(Action::MSGTEAM_DENY_INVITE, [](Player& player, Player& inviter) {
        if (teamWithId(player.world, inviter.role->teamId).invited.erase(player.id()))
            hint(inviter, declined);
    });
    about(Action::MSGTEAM_AGREEJOIN,
          [](Player& leader, Player& other) { answerApplicant(leader, other, true); });
    about(Action::MSGTEAM_DENY_APPLY,
          [](Player& leader, Player& other) { answerApplicant(leader, other, false); });
    about(Action::MSGTEAM_KICKOUT, [](Player& leader, Player& member) {
        if (commands(leader, member)) depart(member, Action::MSGTEAM_KICKOUT);
    });
    about(Action::MSGTEAM_CHG_LEADER_APPLY, [](Player& leader, Player& member) {
        if (!commands(leader, member)) return;
        // Set before noteLeader and teamOf, which both sort by it.
        teamWithId(leader.world, leader.role->teamId).leader = member.id();
        noteLeader(leader.world, leader.role->teamId);
        announce(teamOf(leader), Action::MSGTEAM_CHG_LEADER_APPLY, member);
    });
}

} // namespace

// The leader comes first; the list is empty for a player without a team.
std::vector<Player*> teamOf(Player& player) {
    return membersOf(player.world, player.role->teamId);
}

void addTeam(World& world) {
    world.loginAction(Login::MSG_LOGIN_ACTION_UPDATETEAMINFO,
                      [](Player& player) { sendMembers(player, player.role->teamId); });
    world.answer<TeamSendVo>(
        Protocol::TEAM_ACTION, TeamSendVo::MSGTEAM_ASKINFO, [](Player& player, const auto& request) {
            // A target of 0 asks for the player's own team.
            sendMembers(player, request.targetId != 0 ? request.targetId : player.role->teamId);
        });
    world.answer<TeamSendVo>(Protocol::TEAM_ACTION, TeamSendVo::MSGTEAM_QUERY_PLAYER_TEAM_INFO, sendBars);
    world.smallAction(Small::QUERY_PLAYER_POS_SEND, sendMap);
    addRequests(world);
    world.onLogin(tellTeam);
    world.onLogout([](Player& player) { after(player, 0, tellTeam); });
    world.heroOption("team", [](Player& player, const Word& value) {
        // Sets the id directly, without join's limit of five and without recording a leader. If
        // the team has none, the lowest id leads.
        player.role->teamId = int32_t(value.number());
        noteLeader(player.world, player.role->teamId);
        tellTeam(player);
    });
}

} // namespace world

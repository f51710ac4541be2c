// The hero's team: its members by id, the players who apply to join it, and the invitations that he received.
#pragma once

#include "net/messages/SocialMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

#include <map>

namespace stores {

using net::TeamVo;

// While an invitation is pending, the members are those of the inviting team.
class TeamCustomRoles : public RecordList<TeamVo> {
public:
    enum Status : int32_t {
        STATUS_NO_TEAM = 1,
        STATUS_NO_IN_TEAM, // invited, or the members do not include the hero
        STATUS_NO_LEADER,  // an ordinary member
        STATUS_TEAM_LEADER,
    };

    int32_t teamId = 0, leaderId = 0; // 0 for none

    TeamVo* getObject(int32_t id) const; // a member, else an applicant, else null
    const Ids& appIds() const { return applicants_.ids(); }
    void addAppTeam(Ref<TeamVo> applicant);

    bool isInTeam(int32_t id = 0) const; // 0 asks for the hero
    bool isInTeamPk(int32_t id) const { return isInTeam() && isInTeam(id); }
    bool isTeamLeader() const;
    Status getTeamStatus() const;
    std::vector<int32_t> getIdsExceptSelf() const;

    void clear();                  // empties the store and recounts the badge
    void dispose() { *this = {}; } // leaves the badge alone

private:
    RecordList<TeamVo> applicants_;
};

// The pending invitations.
struct TeamData {
    static TeamData& getInstance();

    Ids requestList; // the inviters, in order of arrival
    std::map<int32_t, std::string> requestNames;
};

// Keeps the invitations and the team badge in step.
struct TeamLogic {
    static void addTeam(int32_t inviterId, std::string name);
    static std::string getTeamName(int32_t inviterId); // "" for an unknown inviter
    static void removeTeam(int32_t inviterId = 0);     // 0 forgets all invitations
    // Sets the badge to the number of invitations, or for a leader to the number of applicants.
    static void checkAppNum();
};

} // namespace stores

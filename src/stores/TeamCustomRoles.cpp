/*
 * Keeps the team, its applicants and the received invitations, and derives from them the hero's
 * status and the number on the team badge. The status decides which list is counted, so the
 * methods here that change invitations or applicants end in TeamLogic::checkAppNum. Code that
 * changes the members directly has to call it itself.
 */
#include "stores/TeamCustomRoles.h"

#include "stores/Hero.h"
#include "stores/IdLists.h"
#include "stores/MsgInfoItems.h"
#include "stores/Store.h"

namespace stores {

TeamCustomRoles& CustomPools::teamCustomRoles() {
    return theStore<TeamCustomRoles>();
}

TeamData& TeamData::getInstance() {
    return theStore<TeamData>();
}

TeamVo* TeamCustomRoles::getObject(int32_t id) const {
    return has(id) ? get(id) : applicants_.get(id);
}

void TeamCustomRoles::addAppTeam(Ref<TeamVo> applicant) {
    // Must be asked before the add, after which the id is always known. A repeated application
    // replaces the record without a recount.
    const bool isNew = !applicants_.has(applicant->id);
    applicants_.add(std::move(applicant));
    if (isNew) TeamLogic::checkAppNum();
}

bool TeamCustomRoles::isInTeam(int32_t id) const {
    return has(id == 0 ? heroId() : id);
}

bool TeamCustomRoles::isTeamLeader() const {
    // Null when the hero is not among the members, as with an invitation.
    const TeamVo* const own = get(heroId());
    return own && own->isLeader == TeamVo::TEAM_LEADER;
}

TeamCustomRoles::Status TeamCustomRoles::getTeamStatus() const {
    // The order matters: with neither members nor invitations there is no team at all, and only
    // then does a missing hero mean that he is invited or outside.
    if (empty() && TeamData::getInstance().requestList->empty()) return STATUS_NO_TEAM;
    if (!isInTeam()) return STATUS_NO_IN_TEAM;
    return isTeamLeader() ? STATUS_TEAM_LEADER : STATUS_NO_LEADER;
}

std::vector<int32_t> TeamCustomRoles::getIdsExceptSelf() const {
    return idsWhere([](const TeamVo& member) { return member.id != heroId(); });
}

void TeamCustomRoles::clear() {
    dispose();
    // The invitations are in TeamData and survive, so the badge may now show their number instead
    // of 0.
    TeamLogic::checkAppNum();
}

void TeamLogic::addTeam(int32_t inviterId, std::string name) {
    TeamData& data = TeamData::getInstance();
    appendOnce(data.requestList, inviterId);
    // A second invitation from the same player updates the name but keeps his place in the list.
    data.requestNames[inviterId] = std::move(name);
    checkAppNum();
}

std::string TeamLogic::getTeamName(int32_t inviterId) {
    const auto& names = TeamData::getInstance().requestNames;
    return names.contains(inviterId) ? names.at(inviterId) : "";
}

void TeamLogic::removeTeam(int32_t inviterId) {
    TeamData& data = TeamData::getInstance();
    if (inviterId == 0) {
        data.requestList->clear();
        data.requestNames.clear();
    } else {
        removeFirst(data.requestList, inviterId);
        data.requestNames.erase(inviterId);
    }
    checkAppNum();
}

void TeamLogic::checkAppNum() {
    const TeamCustomRoles& team = CustomPools::teamCustomRoles();
    const TeamCustomRoles::Status status = team.getTeamStatus();
    // Stays 0 for an ordinary member and for a hero without a team.
    int32_t count = 0;
    if (status == TeamCustomRoles::STATUS_NO_IN_TEAM) count = TeamData::getInstance().requestList.size();
    if (status == TeamCustomRoles::STATUS_TEAM_LEADER) count = team.appIds().size();
    MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_SOCIAL_TEAM, count);
}

} // namespace stores

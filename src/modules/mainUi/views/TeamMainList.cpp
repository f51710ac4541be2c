/*
 * Shows one cell for each team member except the hero. refresh() first brings the number of cells
 * in line with the team, reusing those it has, and then writes the values from the team's pool
 * into them; the other ways in check the role concerned and end there. Outside a team the list of
 * ids is empty, so the cells all go.
 */
#include "modules/mainUi/views/TeamMainList.h"

#include "net/messages/LoginMessages.h"
#include "stores/TeamCustomRoles.h"

namespace modules::mainUi {

using stores::CustomPools;

void TeamMainList::construct() {
    UiPage::construct();
    setName("teamList");
    setTouchable(false);
    setTouchChildren(false);
    RenameLinkMange::updateRename.on(this, &TeamMainList::updateRename);
}

void TeamMainList::refresh() {
    const auto& team = CustomPools::teamCustomRoles();
    const std::vector<int32_t> ids = team.isInTeam() ? team.getIdsExceptSelf() : std::vector<int32_t>();
    // Must be taken before the loops below, which make the sizes equal.
    const bool resized = cells_.size() != ids.size();
    for (; cells_.size() > ids.size(); cells_.pop_back()) drop(cells_.back());
    while (cells_.size() < ids.size()) cells_.push_back(add<TeamPlayerInfo>());

    for (size_t i = 0; i < ids.size(); ++i) {
        TeamPlayerInfo& cell = *cells_[i];
        cell.setY(double(i) * cell.getHeight());
        const net::TeamVo* const member = team.getObject(ids[i]);
        // A member without a record keeps his place in the stack, and the cell keeps what it
        // showed before.
        if (!member) continue;
        cell.setIsLeader(member->isLeader == net::TeamVo::TEAM_LEADER);
        cell.setPlayerName(member->name);
        cell.updateLevel(uint32_t(member->level));
        cell.updateHp(member->hp, member->maxHp);
        cell.updateMp(member->mp, member->maxMp);
        cell.updateStaus(member->isOnline);
    }
    // Sent last, so that a listener who measures the list finds the cells in place.
    if (resized) dispatch(events::CHANGE);
}

void TeamMainList::refreshFor(int32_t roleId) {
    if (CustomPools::teamCustomRoles().isInTeam(roleId)) refresh();
}

void TeamMainList::updateRename(const net::RenameInfoReceVo& rename) {
    net::TeamVo* const member = CustomPools::teamCustomRoles().get(int32_t(rename.nId));
    if (rename.sAction != net::RenameInfoReceVo::ROLE || !member) return;
    // The new name goes into the pool's own record, because refresh() reads it from there.
    member->name = rename.szNewName;
    refresh();
}

} // namespace modules::mainUi

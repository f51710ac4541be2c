/*
 * Holds the guild data in three parts with different lifetimes. UnityLists and UnityMembership
 * belong to one guild and are emptied by followHero when the hero's guild id differs from guildId;
 * UnityWorld lasts until dispose. Invitations and join requests each consist of a record list and
 * an id list beside it, which have to be changed together.
 */
#include "stores/UnityCustonRoles.h"

#include "config/StaticRecords.h"
#include "stores/Hero.h"

#include <numeric>

namespace stores {

static int32_t ownUnityId() {
    return hero() ? hero()->unityId : 0;
}

static std::vector<int32_t> positionsIn(const Ref<net::LeagueProcessReceVo>& matches) {
    // Null gives an empty list, and three matches give 0, 1, 2.
    std::vector<int32_t> positions(matches ? matches->vos.size() : 0);
    std::iota(positions.begin(), positions.end(), 0);
    return positions;
}

// Removes an entry from a list of records and from the id list that runs beside it.
template <class Record, class Key>
static void removeEntry(std::vector<Ref<Record>>& records, Ids& ids, Key key, int32_t id) {
    // One entry at most leaves each list, so a second invitation from the same guild stays in
    // both.
    const auto found = std::ranges::find(records, Ref<Record>(findRecord(records, key, id)));
    if (found != records.end()) records.erase(found);
    removeFirst(ids, id);
}

UnityCustonRoles& CustomPools::unityCustomRoles() {
    return theStore<UnityCustonRoles>();
}

bool UnityCustonRoles::isHasUnity() const {
    return ownUnityId() > 0;
}

bool UnityCustonRoles::isMyUnityJoin(int32_t unityId) const {
    // Without the first test, a hero who has no guild would match the id 0.
    return (isHasUnity() && unityId == ownUnityId()) || std::ranges::count(myUnityJoinList, unityId) > 0;
}

uint32_t UnityCustonRoles::getMyLandNum() const {
    // Without a guild the own id is 0, which must not be compared with the owners of the lands.
    return isHasUnity() ? uint32_t(std::ranges::count(lands, ownUnityId(), &net::UnityLandVo::unityId)) : 0;
}

std::vector<int32_t> UnityCustonRoles::getMeritIds() const {
    std::vector<int32_t> types = *merits.ids();
    std::ranges::sort(types);
    return types;
}

std::vector<config::VipDesVo*> UnityCustonRoles::unityJurisdictionConfigData() {
    std::vector<config::VipDesVo*> rows;
    for (const auto& [key, row] : CustomPools::staticData().rankDesPower) rows.push_back(row);
    // Stable, so rows with an equal sort value keep the order of the table.
    std::ranges::stable_sort(rows, {}, &config::VipDesVo::sort);
    return rows;
}

void UnityCustonRoles::addInvite(Ref<UnityInviteVo> invite) {
    // The id is read before the next line moves the invitation away.
    inviteJoinUnityData->push_back(int32_t(invite->unityId));
    inviteJoinUnity.push_back(std::move(invite));
}

void UnityCustonRoles::removeInviteData(int32_t unityId) {
    removeEntry(inviteJoinUnity, inviteJoinUnityData, &UnityInviteVo::unityId, unityId);
}

void UnityCustonRoles::clearInvites() {
    inviteJoinUnity.clear();
    inviteJoinUnityData->clear();
}

void UnityCustonRoles::removeJoinData(int32_t playerId) {
    const auto& requests = unityRequestJoinReceiveVo;
    constexpr auto id = &net::UnityRequestJoinListItemVo::id;
    // An unknown applicant must stop here, or the total below would drop although nothing was
    // removed.
    if (!requests || !findRecord(requests->list, id, playerId)) return;
    removeEntry(requests->list, unityRequestJoinListData, id, playerId);
    if (requests->totalCount > 0) net::countJoinRequests(--requests->totalCount);
}

void UnityCustonRoles::clearLeagueSign() {
    leagueSignInfoVo = nullptr;
    leagueSigns.clear();
}

std::vector<int32_t> UnityCustonRoles::getRecordIds() const {
    return positionsIn(leagueRecordVo);
}

std::vector<int32_t> UnityCustonRoles::getScheduleIds() const {
    return positionsIn(leagueScheduleVo);
}

bool UnityCustonRoles::followHero() {
    if (guildId == ownUnityId()) return false;
    clearLists();
    // The cast limits the reset to this base, so invitations, lands and league data stay. It also
    // sets guildId to 0, so the new id has to be stored afterwards.
    static_cast<UnityMembership&>(*this) = {};
    guildId = ownUnityId();
    // In a new guild the allies are kept, since they may have arrived before the hero's own
    // change.
    if (!isHasUnity()) myUnityJoinList.clear();
    return true;
}

void UnityCustonRoles::dispose() {
    clearLists();
    static_cast<UnityMembership&>(*this) = {};
    static_cast<UnityWorld&>(*this) = {};
}

} // namespace stores

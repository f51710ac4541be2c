/*
 * Keeps one record for each contact and up to four group lists that refer to it by id. Additions
 * put the id into a list, then merge into the known record or store a new one; removals drop the
 * record once no list holds the id. Sorting reads the record of each listed id, so an id must not
 * stay listed without one.
 */
#include "stores/FriendCustomRoles.h"

#include "stores/IdLists.h"
#include "stores/Store.h"

#include <tuple>

namespace stores {

static bool isSortedGroup(int32_t group) {
    return group == FriendTypes::FRIEND || group == FriendTypes::ENEMY;
}

// The fields that an entry of the friend or enemy list brings.
static auto listedFields(FriendVo& vo) {
    return std::tie(vo.face, vo.isOnline, vo.level, vo.friendShip, vo.job, vo.sex, vo.groupID, vo.name,
                    vo.line, vo.mapId);
}

// The fields that a friend request brings.
static auto requestFields(FriendVo& vo) {
    return std::tie(vo.factionName, vo.titleName, vo.mateName, vo.teamName);
}

FriendCustomRoles& CustomPools::friendCustomRoles() {
    return theStore<FriendCustomRoles>();
}

Ids FriendCustomRoles::allList(int32_t group) const {
    return group >= FriendTypes::FRIEND && group <= FriendTypes::ENEMY ? lists_[size_t(group - 1)] : Ids();
}

FriendVo* FriendCustomRoles::getFriendById(int32_t id) const {
    // `groupID` alone is not enough: the id must also be in that group's list, so recent contacts
    // and requests give null.
    FriendVo* const contact = records_.get(id);
    return contact && isSortedGroup(contact->groupID) && contains(allList(contact->groupID), id) ? contact
                                                                                                 : nullptr;
}

void FriendCustomRoles::update(int32_t id, std::string_view field, const config::Value& value) {
    records_.update(id, field, value);
}

void FriendCustomRoles::addRole(Ref<FriendVo> contact) {
    const int32_t group = contact->groupID;
    if (isSortedGroup(group))
        addSorted(group, std::move(contact));
    else if (group == FriendTypes::NEAR)
        addNear(std::move(contact));
}

void FriendCustomRoles::removeRole(const FriendVo& contact) {
    if (contact.groupID != FriendTypes::TEMP) removeFrom(contact.groupID, contact.id);
}

void FriendCustomRoles::addSorted(int32_t group, Ref<FriendVo> contact) {
    Ids list = allList(group);
    appendOnce(list, contact->id);
    // A known record is changed in place, which keeps its request fields. `groupID` is copied from
    // the contact, so it should agree with `group`.
    if (FriendVo* const known = records_.get(contact->id))
        listedFields(*known) = listedFields(*contact);
    else
        records_.add(std::move(contact));
    // Needs the record stored above. An online contact of level 10 comes before an offline one of
    // level 90; equal contacts keep their order.
    std::ranges::stable_sort(*list, std::greater(), [this](int32_t id) {
        const FriendVo& listed = *records_.get(id);
        return std::tuple(listed.isOnline, listed.level, listed.friendShip);
    });
}

void FriendCustomRoles::addNear(Ref<FriendVo> contact) {
    Ids list = allList(FriendTypes::NEAR);
    // Taking the id out first moves a known contact to the front instead of listing it twice.
    removeFirst(list, contact->id);
    list->insert(list.begin(), contact->id);
    if (!records_.has(contact->id)) records_.add(std::move(contact));
}

void FriendCustomRoles::addTmp(Ref<FriendVo> contact) {
    const Ids list = allList(FriendTypes::TEMP);
    if (!contains(list, contact->id)) list->insert(list.begin(), contact->id);
    // Only the request fields are copied, so a friend or enemy keeps `groupID`, level and online
    // state.
    if (FriendVo* const known = records_.get(contact->id))
        requestFields(*known) = requestFields(*contact);
    else
        records_.add(std::move(contact));
}

void FriendCustomRoles::removeFrom(int32_t group, int32_t id) {
    Ids list = allList(group);
    if (!removeFirst(list, id)) return;
    for (const int32_t other :
         {FriendTypes::FRIEND, FriendTypes::ENEMY, FriendTypes::NEAR, FriendTypes::TEMP}) {
        if (!contains(allList(other), id)) continue;
        // A friend who is also an enemy gets the enemy group here. Leaving the recent or request
        // list does not change the group.
        if (isSortedGroup(group)) records_.get(id)->groupID = other;
        return;
    }
    records_.remove(id);
}

} // namespace stores

// The hero's contacts: one record for each player, listed in one or more of four groups.
#pragma once

#include "config/RoleRecords.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

#include <array>

namespace stores {

using config::FriendVo;

// The `groupID` of a contact.
struct FriendTypes {
    enum : int32_t {
        FRIEND = 1,
        NEAR, // recent contacts
        TEMP, // players who asked to become the hero's friend
        ENEMY,
    };
};

class FriendCustomRoles {
public:
    static constexpr int32_t MAXFRIENDNUM = 50, MAXENEMYNUM = 10;

    int32_t selectedID = 0; // the contact selected in the social window, 0 for none

    // The live list of a group; empty for an unknown group. Friends and enemies are sorted at each addition:
    // online first, then by level, then by friendship. The other two have the newest first.
    Ids allList(int32_t group) const;
    FriendVo* getFriendById(int32_t id) const; // friends and enemies only
    FriendVo* getFriendInAllById(int32_t id) const { return records_.get(id); }
    // Sets a field by its name, without sorting again.
    void update(int32_t id, std::string_view field, const config::Value& value);

    // By the record's group; both ignore TEMP. Adding a known contact updates it.
    void addRole(Ref<FriendVo> contact);
    void removeRole(const FriendVo& contact);

    void addFriend(Ref<FriendVo> contact) { addSorted(FriendTypes::FRIEND, std::move(contact)); }
    void addEnemy(Ref<FriendVo> contact) { addSorted(FriendTypes::ENEMY, std::move(contact)); }
    void addNear(Ref<FriendVo> contact);
    void addTmp(Ref<FriendVo> contact);
    // A record stays as long as one of the lists holds its id.
    void removeFriend(int32_t id) { removeFrom(FriendTypes::FRIEND, id); }
    void removeEnemy(int32_t id) { removeFrom(FriendTypes::ENEMY, id); }
    void removeNear(int32_t id) { removeFrom(FriendTypes::NEAR, id); }
    void removeTemp(int32_t id) { removeFrom(FriendTypes::TEMP, id); }

private:
    void addSorted(int32_t group, Ref<FriendVo> contact);
    void removeFrom(int32_t group, int32_t id);

    RecordList<FriendVo> records_;
    std::array<Ids, FriendTypes::ENEMY> lists_; // by group - 1
};

} // namespace stores

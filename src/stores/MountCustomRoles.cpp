/*
 * Holds the hero's mounts and appearances and answers queries by type and expiry. Whatever add()
 * stores last is also the current mount.
 */
#include "stores/MountCustomRoles.h"

#include "config/CommonData.h"
#include "stores/Store.h"

namespace stores {

MountCustomRoles& CustomPools::mountCustomRols() {
    return theStore<MountCustomRoles>();
}

void MountCustomRoles::add(Ref<PetVo> mount) {
    curMount = mount;
    RecordList::add(std::move(mount));
}

std::vector<PetVo*> MountCustomRoles::getMountByType(int32_t type, Match match) const {
    std::vector<PetVo*> found;
    // The exact type passes in every mode. For type 5, atMost also lets type 3 through, and
    // atLeast type 7.
    for (const auto& mount : records())
        if (mount->type == type || match == (mount->type < type ? Match::atMost : Match::atLeast))
            found.push_back(mount.get());
    return found;
}

bool MountCustomRoles::isMriageOutTime(const net::MriageVo& card) {
    // The clock is in milliseconds and endTime in seconds; the end second itself still counts as
    // valid.
    return config::CommonData::systemDate / 1000 > card.endTime;
}

std::vector<int32_t> MountCustomRoles::getMriageIds(int32_t kind, bool skipExpired) const {
    constexpr uint32_t firstSpecial = 500; // in the last three digits of the type
    return mriages_.idsWhere([&](const net::MriageVo& card) {
        // Type 2499 is common and 2500 special.
        const int32_t own = card.type % 1000 < firstSpecial ? COMMON : SPECIAL;
        return own == kind && !(skipExpired && isMriageOutTime(card));
    });
}

} // namespace stores

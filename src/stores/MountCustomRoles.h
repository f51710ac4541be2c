// The hero's mounts by id, and the mount appearances (mirages) that he owns.
#pragma once

#include "stores/PetCustomRoles.h"

namespace stores {

class MountCustomRoles : public RecordList<PetVo> {
public:
    enum class Match { equal, atMost, atLeast };
    enum MriageKind : int32_t { COMMON = 0, SPECIAL = 1 };

    Ref<PetVo> curMount;    // the mount added last; it stays set when that mount is removed
    uint32_t curMriage = 0; // the appearance picked in the appearance page, 0 for none

    void add(Ref<PetVo> mount); // also makes it the current mount
    PetVo* getMountById(int32_t id) const { return get(id); }
    bool isHasMount(int32_t type) const { return !getMountByType(type).empty(); }
    std::vector<PetVo*> getMountByType(int32_t type, Match match = Match::equal) const;

    void addMriage(Ref<net::MriageVo> card) { mriages_.add(std::move(card)); }
    net::MriageVo* getMriageByType(int32_t type) const { return mriages_.get(type); }
    static bool isMriageOutTime(const net::MriageVo& card);
    // The types of the held appearances of one kind.
    std::vector<int32_t> getMriageIds(int32_t kind = COMMON, bool skipExpired = false) const;

private:
    RecordList<net::MriageVo, &net::MriageVo::type> mriages_;
};

} // namespace stores

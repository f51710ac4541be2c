// What the server told about the player whose details were asked for last.
#pragma once

#include "config/ItemRecords.h"
#include "config/RoleRecords.h"
#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace stores {

struct DetailsCommon {
    uint32_t ownerId = 0, lookType = 0; // of the last request; `ownerId` also of a player who arrives
    // The last answers. A new request leaves them, so they may be about another player than `ownerId`.
    platform::Ref<config::PlayerDetailVo> player;
    platform::Ref<config::PetVo> pet, mount;
};

inline DetailsCommon& detailsCommon() {
    return theStore<DetailsCommon>();
}

struct DetailsLinkManage {
    inline static platform::Signal<> updateDetail; // an answer has been stored
};

} // namespace stores

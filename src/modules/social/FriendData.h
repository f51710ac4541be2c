// What the hero knows of other players apart from his contacts: the last search result and his marriage.
#pragma once

#include "config/RoleRecords.h"
#include "net/messages/BondMessages.h"
#include "stores/Store.h"

namespace modules::social {

struct FriendData {
    static FriendData& getInstance() { return stores::theStore<FriendData>(); }

    platform::Ref<config::FriendVo> resFindPlayer; // null when the last search found nobody
    std::vector<net::MarryInfoVo> marryRole;       // the hero's record, then the spouse's
    std::vector<net::MarryInfoVo> marrySkill;
    uint32_t weddingTime = 0; // seconds since 1970
};

} // namespace modules::social

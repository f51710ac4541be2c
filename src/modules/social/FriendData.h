// What the hero knows of other players apart from his contacts: the last search result and his marriage.
#pragma once

#include "config/RoleRecords.h"
#include "stores/Store.h"

namespace modules::social {

// One of the couple.
struct Mate {
    std::string name;
    int32_t id = 0;
    uint32_t sex = 0; // 0: the husband
    uint32_t level = 0, power = 0;
    uint32_t intimacy = 0, mostIntimacy = 0;
    int32_t map = 0;
    bool isOnline = false;
    uint32_t lastSeen = 0; // seconds since 1970
};
struct MateSkill {
    uint32_t id = 0, level = 0;
    uint32_t neededIntimacy = 0, price = 0; // of the next level; coins
};

struct FriendData {
    static FriendData& getInstance() { return stores::theStore<FriendData>(); }

    platform::Ref<config::FriendVo> resFindPlayer; // null when the last search found nobody
    std::vector<Mate> marryRole;                   // the hero, then the spouse
    std::vector<MateSkill> marrySkill;
    uint32_t weddingTime = 0; // seconds since 1970
};

} // namespace modules::social

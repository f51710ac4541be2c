// The hero's guild: what its messages have filled in, whom it is allied with, and his escort cart.
#pragma once

#include "config/Roles.h"
#include "net/messages/GuildMessages.h"
#include "stores/Store.h"

#include <vector>

namespace stores {

class UnityCustonRoles : public config::Roles, public net::UnityLists, public Store {
public:
    std::vector<int32_t> myUnityJoinList; // guilds allied with his
    // Whether a guild is his own or allied with it.
    bool isMyUnityJoin(int32_t unityId) const;
    int32_t unityLandWarState = 0; // the fight for territory: 0 is not open, 2 while altars are guarded
    uint32_t carCurBlood = 0, carMaxBlood = 0; // the cart's health

    void dispose() override;
};

} // namespace stores

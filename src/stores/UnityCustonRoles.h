// The hero's guild: what its messages have filled in, and his escort cart.
#pragma once

#include "config/Roles.h"
#include "net/messages/GuildMessages.h"
#include "stores/Store.h"

namespace stores {

class UnityCustonRoles : public config::Roles, public net::UnityLists, public Store {
public:
    uint32_t carCurBlood = 0, carMaxBlood = 0; // the cart's health

    void dispose() override;
};

} // namespace stores

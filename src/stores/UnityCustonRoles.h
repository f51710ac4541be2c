// The hero's guild.
#pragma once

#include "config/Roles.h"
#include "net/messages/GuildMessages.h"
#include "stores/Store.h"

namespace stores {

class UnityCustonRoles : public config::Roles, public Store {
public:
    platform::Ref<net::GetUnityInfoReceiveVo> unityInfo; // null while he has none

    void dispose() override {
        removeAll();
        unityInfo = nullptr;
    }
};

} // namespace stores

// Goes straight into the game with the account of the settings: the first role of the account, or a new one.
// For developers who look at the world.
#pragma once

#include "config/RoleRecords.h"
#include "framework/Observer.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/LoginMessages.h"
#include "net/messages/SmallActionMessages.h"

namespace app {

class StraightIn final : public framework::Observer {
public:
    StraightIn() : Observer("StraightIn") {}
    void construct() override;
    framework::EventList localEvents() override;

private:
    void onAccount(platform::Ref<net::AccLoginReceiveVo> answer);
    void onRoles(const platform::Value& roles);
    void onAction(platform::Ref<net::MsgLoginActionReceiveVo> answer);
    void onSmallAction(platform::Ref<net::PlayerSmallActionReceiveVo> answer);
    void onSeen(platform::Ref<net::PlayerInfoReceiveVo> told);

    uint32_t account_ = 0;
};

} // namespace app

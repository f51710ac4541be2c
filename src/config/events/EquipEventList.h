// The equipment forge.
#pragma once

#include "framework/Event.h"

namespace net {
struct BuildEquipReceiveVo;
}

namespace config {

using framework::Event;

struct EquipEventList {
    static constexpr Event<net::BuildEquipReceiveVo> MSG_EQUIP_BUILD{"msg_equip_build"};
    // Tells that the cool-down changed but not how much is left, which a listener must look up.
    static constexpr Event<> UPDATE_STRENGTHEN_COOL_DOWN{"updateStrengthenCoolDown"};
    static constexpr Event<> EQUIP_CLEAR{"equip_clear"};
};

} // namespace config

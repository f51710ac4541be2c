// The hero's equipment.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct ItemVo;

struct RoleEventList {
    static constexpr Event<ItemVo> ROLE_DROP_EQUIP{"role_drop_equip"};
};

} // namespace config

// The hero's equipment.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct RoleEventList {
    static constexpr std::string_view ROLE_DROP_EQUIP = "role_drop_equip"; // the removed equipment (ItemVo)
};

} // namespace config

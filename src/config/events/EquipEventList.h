// The equipment forge.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct EquipEventList {
    static constexpr std::string_view MSG_EQUIP_BUILD = "msg_equip_build"; // BuildEquipReceiveVo
    static constexpr std::string_view UPDATE_STRENGTHEN_COOL_DOWN = "updateStrengthenCoolDown";
    static constexpr std::string_view EQUIP_CLEAR = "equip_clear";
};

} // namespace config

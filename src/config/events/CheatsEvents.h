// Skill books: slots, books and what is done with them.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct CheatsEvents {
    static constexpr std::string_view CHEATS_SLOT_RECE = "cheats_slot_rece";       // CheatsSlotReceVo
    static constexpr std::string_view CHEATS_INFO_RECE = "cheats_info_rece";       // CheatsInfoReceVo
    static constexpr std::string_view CHEATS_OPERATE_RECE = "cheats_operate_rece"; // CheatsOperateReceVo
};

} // namespace config

// Pets and mounts.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct PetEventList {
    static constexpr std::string_view MSG_HORO_SCOPE = "msg_horo_scope"; // PetHoroScopeReceVo
    static constexpr std::string_view MSG_PET_DETAIL = "msg_pet_detail"; // PetVo
    static constexpr std::string_view MSG_PET_EDU = "msg_pet_edu";       // a list of PetVo
    // The parameter list of the small action that carried the washed values.
    static constexpr std::string_view GET_WASH_DATA = "get_wash_data";
    static constexpr std::string_view IF_SAVE_WASH_DATA = "if_save_wash_data";
    static constexpr std::string_view MSG_PET_ATT = "msg_pet_att"; // PetAttVo
    static constexpr std::string_view MSG_CURPET_CHANGE = "msg_curpet_chnage";
};

} // namespace config

// The hall of rewards.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct HallEvents {
    static constexpr std::string_view OPEN_HALL = "open_hall";
    static constexpr std::string_view SHOW_SIGN_INFO = "show_sign_info";
    // Tab index of the hall window; sub-page of the top-up reward tab (default 0).
    static constexpr std::string_view OPEN_HALL_TO_INDEX = "open_hall_to_index";
    static constexpr std::string_view OPEN_FIRST_RECH_GUIDE = "open_first_rech_guide";
    static constexpr std::string_view SHOW_FIRST_RECH_GUIDE = "show_first_rech_guide";
    static constexpr std::string_view MSG_RECHAWARD_RECE = "msg_rechaward_rece"; // RechAwardReceiveVo
};

} // namespace config

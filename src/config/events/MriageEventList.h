// Appearances of pets and mounts.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct MriageEventList {
    static constexpr std::string_view MSG_MRIAGE_INFO = "msg_mriage_info";       // MriageReceiveVo
    static constexpr std::string_view MSG_MRIAGE_REFRESH = "msg_mriage_refresh"; // null
};

} // namespace config

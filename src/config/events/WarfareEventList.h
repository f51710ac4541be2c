// The warfare activity: groups, ranking, information.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct WarfareEventList {
    static constexpr std::string_view MSG_GROUP_RECE = "msg_group_rece";             // WarfareGroupReceVo
    static constexpr std::string_view MSG_RANK_RECE = "msg_rank_rece";               // WarfareRankReceVo
    static constexpr std::string_view WARFARE_INFO_COMMAND = "warfare_info_command"; // WarfareInfoReceVo
};

} // namespace config

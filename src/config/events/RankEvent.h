// The rankings.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct RankEvent {
    static constexpr std::string_view OPEN_RANK = "open_rank";
    static constexpr std::string_view GET_RANK_INFO = "get_rank_info";     // RankReceiveVo
    static constexpr std::string_view GET_RANK_EXTEND = "get_rank_extend"; // RankExtendReceiveVo
};

} // namespace config

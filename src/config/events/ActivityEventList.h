// The activity window, world bosses and ranking activities.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct ActivityEventList {
    static constexpr std::string_view SHOW_BOSS_DETAIL = "show_boss_detail"; // boss id
    static constexpr std::string_view GET_BOSS_TIME = "get_boss_time";
    static constexpr std::string_view GET_BOSS_DETAIL = "get_boss_detail";
    static constexpr std::string_view CLOSE_ACTIVITY = "close_activity";
    static constexpr std::string_view UPDATE_ACTIVITY_STATE = "update_activity_state"; // activity id
    static constexpr std::string_view MSG_RANK_ACTIVITY = "msg_rank_activity";         // RankActivityReceVo
    // RankActivityDetailReceVo.
    static constexpr std::string_view MSG_RANK_ACTIVITY_DETAIL = "msg_rank_activity_detail";
};

} // namespace config

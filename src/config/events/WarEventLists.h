// The battlefield's score.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct WarEventLists {
    static constexpr std::string_view WAR_SEEABOUT_SCORE = "war_seeabout_score";
    static constexpr std::string_view WAR_SCORE_SHOW_TITLE = "war_score_title"; // the title
    static constexpr std::string_view WAR_COMMAND_RANK = "war_command_rank";    // WarRankReceiveVo
};

} // namespace config

// The map window.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct MapEvent {
    static constexpr std::string_view OPEN_MAP = "open_map";
    static constexpr std::string_view SHOW_REGION_MAP = "show_region_map";   // map id
    static constexpr std::string_view GO_TO_CLICK_ITEM = "go_to_click_item"; // x and y of a cell
    static constexpr std::string_view REFRESH_TEAM_POS_MAP = "refresh_team_pos_map";
};

} // namespace config

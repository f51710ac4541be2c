// The map window.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct MapEvent {
    static constexpr Event<> OPEN_MAP{"open_map"};
    static constexpr Event<int32_t> SHOW_REGION_MAP{"show_region_map"};            // map id
    static constexpr Event<int32_t, int32_t> GO_TO_CLICK_ITEM{"go_to_click_item"}; // x and y of a cell
    static constexpr Event<> REFRESH_TEAM_POS_MAP{"refresh_team_pos_map"};
};

} // namespace config

// Icons that fly in over the scene.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct FlyIconEventList {
    static constexpr std::string_view SHOW_TEAM_APP = "show_team_app";
};

} // namespace config

// Teams: members, invitations, where the members are.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct TeamEventList {
    static constexpr std::string_view MSG_MEMBERS_INFO = "msg_members_info"; // TeamInfoReceiveVo
    // TeamActionReceiveVo.
    static constexpr std::string_view MSG_TEAM_ACTION = "msg_team_action";
    static constexpr std::string_view ADD_TEAM = "add_team";                   // player name; player id
    static constexpr std::string_view TEAM_SCENE_CHANGE = "team_scene_change"; // TeamChangeSceneReceiveVo
    static constexpr std::string_view TEAM_MAIN_INFO_REFRESH = "team_main_info_refresh"; // member id
    static constexpr std::string_view TEAM_POS_MAP_INFO = "team_pos_map_info"; // a list of TeamPositionVo
};

} // namespace config

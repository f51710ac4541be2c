// The guild's windows, its escort cart and its league.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct UnityEventLists {
    // An optional flag that keeps the window open.
    static constexpr std::string_view OPEN_UNITYCAR_WINDOW = "open_unitycar_window";
    static constexpr std::string_view CLOSE_UNITYCAR_WINDOW = "close_unitycar_window";
    static constexpr std::string_view OPEN_UNITYCAR_SOS_WINDOW = "open_unitycar_sos_window"; // the same
    static constexpr std::string_view CLOSE_UNITYCAR_SOS_WINDOW = "close_unitycar_sos_window";
    static constexpr std::string_view CHECK_UNITY_HELP = "check_unity_help";
    static constexpr std::string_view SHOW_UNITYCAR_ICON = "show_unitycar_icon";
    static constexpr std::string_view REMOVE_UNITYCAR_ICON = "remove_uintycar_icon";
    static constexpr std::string_view OPEN_CARSKILL_WINDOW = "open_carskill_window"; // what was touched
    static constexpr std::string_view CLOSE_CARSKILL_WINDOW = "close_carskill_window";
    // What was touched.
    static constexpr std::string_view SHOW_CITY_WAR_SKILL_WINDOW = "show_city_war_skill_window";
    static constexpr std::string_view SHOW_CITY_TIP = "show_city_tip";
    static constexpr std::string_view SHOW_ENTER_IN_CITY_WAR_TIP = "show_enter_in_city_war_tip";
    static constexpr std::string_view OPEN_LOG_WINDOW = "openLogWindow";
    // LeagueSignInfoReceVo.
    static constexpr std::string_view MSG_UNITY_LEAGUE_SIGNINFO_COMMAND = "MSG_UNITY_LEAGUE_SIGNINFO_COMMAND";
    // LeagueProcessReceVo.
    static constexpr std::string_view MSG_UNITY_LEAGUE_PROCESS_COMMAND = "MSG_UNITY_LEAGUE_PROCESS_COMMAND";
    static constexpr std::string_view OPEN_ALLY_WINDOW = "open_ally_window";
};

} // namespace config

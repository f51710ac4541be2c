// The guild's windows, its escort cart and its league.
#pragma once

#include "framework/Event.h"

#include <string>

namespace net {
struct LeagueProcessReceVo;
struct LeagueSignInfoReceVo;
} // namespace net
namespace platform {
struct Rect;
}

namespace config {

using framework::Event;

struct UnityEventLists {
    static constexpr Event<bool> OPEN_UNITYCAR_WINDOW{"open_unitycar_window"}; // whether an open window stays
    static constexpr Event<> CLOSE_UNITYCAR_WINDOW{"close_unitycar_window"};
    static constexpr Event<bool> OPEN_UNITYCAR_SOS_WINDOW{"open_unitycar_sos_window"}; // the same
    static constexpr Event<> CLOSE_UNITYCAR_SOS_WINDOW{"close_unitycar_sos_window"};
    static constexpr Event<> CHECK_UNITY_HELP{"check_unity_help"};
    static constexpr Event<> SHOW_UNITYCAR_ICON{"show_unitycar_icon"};
    static constexpr Event<> REMOVE_UNITYCAR_ICON{"remove_uintycar_icon"};
    static constexpr Event<platform::Rect> OPEN_CARSKILL_WINDOW{"open_carskill_window"}; // the touched button
    static constexpr Event<> CLOSE_CARSKILL_WINDOW{"close_carskill_window"};
    // The touched button.
    static constexpr Event<platform::Rect> SHOW_CITY_WAR_SKILL_WINDOW{"show_city_war_skill_window"};
    static constexpr Event<std::string> SHOW_CITY_TIP{"show_city_tip"}; // who defends the city
    static constexpr Event<> SHOW_ENTER_IN_CITY_WAR_TIP{"show_enter_in_city_war_tip"};
    static constexpr Event<> OPEN_LOG_WINDOW{"openLogWindow"};
    static constexpr Event<net::LeagueSignInfoReceVo> MSG_UNITY_LEAGUE_SIGNINFO_COMMAND{
        "MSG_UNITY_LEAGUE_SIGNINFO_COMMAND"};
    static constexpr Event<net::LeagueProcessReceVo> MSG_UNITY_LEAGUE_PROCESS_COMMAND{
        "MSG_UNITY_LEAGUE_PROCESS_COMMAND"};
    static constexpr Event<> OPEN_ALLY_WINDOW{"open_ally_window"};
};

} // namespace config

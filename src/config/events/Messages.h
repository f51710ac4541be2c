// The application's own moments: start, the hero's creation, presses on the scene, logout.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct Messages {
    static constexpr std::string_view APPSTART = "msg_appStart";
    static constexpr std::string_view CREATEHERO = "msg_createHero"; // the hero's record (PlayerVo)
    static constexpr std::string_view CREATEROLE = "msg_createRole";
    // The touch or mouse event; jump flag (default false).
    static constexpr std::string_view STAGESELECTED = "msg_stageSelected";
    static constexpr std::string_view ROLESELECTED = "msg_roleSelected";
    static constexpr std::string_view MSG_LOGIN_OUT = "msg_login_out";
};

} // namespace config

// Cut-scenes.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct ScriptEvent {
    // The cut-scene to play (PlotCommandVo).
    static constexpr std::string_view MSG_SCRIPT_START = "msg_script_start";
    static constexpr std::string_view MSG_SCRIPT_SKIP = "msg_script_skip";
    static constexpr std::string_view MSG_SCRIPT_DISTORY = "msg_script_DISTORY";
    static constexpr std::string_view MSG_SCRIPT_LEAVE = "msg_script_leave";
};

} // namespace config

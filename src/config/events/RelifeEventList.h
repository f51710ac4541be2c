// Death and revival.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct RelifeEventList {
    static constexpr std::string_view RELIFE_DEAD_COMMAND = "relife_dead_command"; // DeadVo
    static constexpr std::string_view RELIFE_EVENT_SHOW = "relife_event_show";
    static constexpr std::string_view RELIFE_EVENT_CLOSE = "relife_event_close";
    static constexpr std::string_view RELIFE_EVENT_STRONG = "relife_event_strong";
    static constexpr std::string_view RELIFE_EVENT_REFRESH = "relife_event_refresh";
};

} // namespace config

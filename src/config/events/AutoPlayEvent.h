// The window of auto-play and settings.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct AutoPlayEvent {
    static constexpr std::string_view OPEN_AUTOPLAY = "open_autoplay";
    static constexpr std::string_view CHANGE_LOWFLOW = "change_lowflow"; // SetupData::isLowFlow has changed
};

} // namespace config

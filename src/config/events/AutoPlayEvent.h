// The window of auto-play and settings.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct AutoPlayEvent {
    static constexpr Event<> OPEN_AUTOPLAY{"open_autoplay"};
    static constexpr Event<> CHANGE_LOWFLOW{"change_lowflow"}; // SetupData::isLowFlow has changed
};

} // namespace config

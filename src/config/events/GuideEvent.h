// The tutorial.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct GuideEvent {
    static constexpr Event<> UPDATE_GUIDE{"update_guide"};
};

} // namespace config

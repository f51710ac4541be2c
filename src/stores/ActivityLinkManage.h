// The signals through which the state of a running activity reaches its panel on the main screen.
#pragma once

#include "platform/core/Signal.h"

namespace stores {

struct ActivityLinkManage {
    // The first value is the activity's type.
    inline static platform::Signal<int32_t, int32_t> updateActivityTime;     // the seconds left
    inline static platform::Signal<int32_t, int32_t> updateActivityIntegral; // the hero's honour
    // The scores of the red legion and of the blue one.
    inline static platform::Signal<int32_t, int32_t, int32_t> updateActivityCamp;
};

} // namespace stores

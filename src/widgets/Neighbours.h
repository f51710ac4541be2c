// Hooks through which the widgets reach features. Each feature sets its hooks at the start.
#pragma once

#include "platform/core/Callback.h"

#include <cstdint>
#include <functional>

namespace widgets {

struct Neighbours {
    Neighbours() = delete;

    // The step of the main tutorial whose page is on the screen; 0: none.
    inline static std::function<int32_t()> shownGuideStep;

    // Shows the fireworks that are burning, unless a window covers the scene.
    inline static platform::Callback<> testShowFireworks;
    inline static platform::Callback<> removeFireworks;
};

} // namespace widgets

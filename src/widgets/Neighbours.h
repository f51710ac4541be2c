// Hooks through which the widgets reach features. Each feature sets its hook when it is registered; until
// then the default applies.
#pragma once

#include <cstdint>
#include <functional>

namespace widgets {

struct Neighbours {
    Neighbours() = delete;
    template <class Call>
    using Slot = std::function<Call>;

    // The step of the main tutorial whose page is on the screen; 0: none.
    inline static Slot<int32_t()> shownGuideStep = [] { return 0; };

    // Fireworks: shows those that burn unless a window covers the scene; ends them all.
    inline static Slot<void()> testShowFireworks = [] {};
    inline static Slot<void()> removeFireworks = [] {};
};

} // namespace widgets

// Hooks through which the widgets reach features. Each feature sets its hooks at the start.
#pragma once

#include "platform/core/Callback.h"

#include <functional>
#include <optional>

namespace widgets {

struct Neighbours {
    Neighbours() = delete;

    // Whether the tutorial points at something that an NPC dialog would cover.
    inline static std::function<bool()> guideForbidsDialog;
    // The upper edge of the NPC dialog; nothing while none is open.
    inline static std::function<std::optional<double>()> dialogTop;

    // Whether the tutorial's highlight dims the screen, and whether a cut-scene plays.
    inline static std::function<bool()> isHighlighted, isCutScenePlaying;

    // Shows the fireworks that are burning, unless a window covers the scene.
    inline static platform::Callback<> testShowFireworks;
    inline static platform::Callback<> removeFireworks;
};

// What a hook answers; false until its feature has set it.
inline bool holds(const std::function<bool()>& hook) {
    return hook && hook();
}

} // namespace widgets

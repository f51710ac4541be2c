// Tells the views that can point the player at something that the tutorial has moved on.
//
//     GuideManager::execute.on(this, &BagPage::executeGuide);   // takes the action, or nothing
#pragma once

#include "platform/core/Signal.h"

#include <cstdint>

namespace widgets {

struct GuideActionVo {
    int32_t id = 0;     // a guide step; 0: act on the current step
    int32_t param1 = 0; // the step's argument
};

struct GuideManager {
    GuideManager() = delete;

    // Each listener shows or hides its pointer. `execute({})` follows a new step.
    inline static platform::Signal<GuideActionVo> execute;
    // The player has tapped the guide's overlay to go on.
    inline static platform::Signal<> nextGuide;
};

} // namespace widgets

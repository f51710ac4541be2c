// Starts, skips and ends cut-scenes.
#pragma once

#include "platform/core/Object.h"

namespace modules::theater {

// The cut-scene that ScriptEvent::MSG_SCRIPT_START asks for.
struct PlotCommandVo : platform::Object {
    int32_t result = 0;
    int32_t id = 0; // of the plot
    int32_t luaId = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0;
};

} // namespace modules::theater

// Cut-scenes.
#pragma once

#include "framework/Event.h"

namespace modules::theater {
struct PlotCommandVo;
}

namespace config {

using framework::Event;

struct ScriptEvent {
    // Only the start carries a command; skip, destroy and leave do not say which cut-scene they
    // concern.
    static constexpr Event<modules::theater::PlotCommandVo> MSG_SCRIPT_START{"msg_script_start"};
    static constexpr Event<> MSG_SCRIPT_SKIP{"msg_script_skip"};
    static constexpr Event<> MSG_SCRIPT_DISTORY{"msg_script_DISTORY"};
    static constexpr Event<> MSG_SCRIPT_LEAVE{"msg_script_leave"};
};

} // namespace config

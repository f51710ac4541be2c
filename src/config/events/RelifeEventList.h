// Death and revival.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct DeadVo;

struct RelifeEventList {
    // The only event here with data. The four below carry nothing, so a listener to them must
    // already have any details of the death.
    static constexpr Event<DeadVo> RELIFE_DEAD_COMMAND{"relife_dead_command"};
    static constexpr Event<> RELIFE_EVENT_SHOW{"relife_event_show"};
    static constexpr Event<> RELIFE_EVENT_CLOSE{"relife_event_close"};
    static constexpr Event<> RELIFE_EVENT_STRONG{"relife_event_strong"};
    static constexpr Event<> RELIFE_EVENT_REFRESH{"relife_event_refresh"};
};

} // namespace config

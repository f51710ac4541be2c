// Tasks.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct TaskEventList {
    // The argument is a stage and not a task id as in TASK_INFO_REFRESH; both are int32_t, so
    // passing an id here would compile.
    static constexpr Event<int32_t> SHOW_EFFECT{"show_effect_Task"};        // 1 accepted, 2 handed in
    static constexpr Event<int32_t> TASK_INFO_REFRESH{"task_info_refresh"}; // task id
    static constexpr Event<> TASK_GUIDE_SHOW{"task_guide_show"};
    static constexpr Event<> TASK_GUIDE_CLOSE{"task_guide_close"};
};

} // namespace config

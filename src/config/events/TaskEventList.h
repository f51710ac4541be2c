// Tasks.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct TaskEventList {
    static constexpr std::string_view SHOW_EFFECT = "show_effect_Task";        // 1 accepted, 2 handed in
    static constexpr std::string_view TASK_INFO_REFRESH = "task_info_refresh"; // task id
    static constexpr std::string_view TASK_GUIDE_SHOW = "task_guide_show";
    static constexpr std::string_view TASK_GUIDE_CLOSE = "task_guide_close";
};

} // namespace config

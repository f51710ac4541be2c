// Dialogs and tasks.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct NpcChatEvents {
    static constexpr std::string_view OPEN_NPCCHAT_PANEL = "open_npcchat_panel";
    static constexpr std::string_view OPEN_TASK_DIALOG = "open_task_dialog"; // TaskVo
    static constexpr std::string_view MSG_TASK_PROCESS =
        "msg_task_process"; // TaskInfoReceiveVo, once for each task
};

} // namespace config

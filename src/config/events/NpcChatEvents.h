// Dialogs and tasks.
#pragma once

#include "framework/Event.h"

namespace net {
struct TaskInfoReceiveVo;
}

namespace config {

using framework::Event;

struct TaskVo;

struct NpcChatEvents {
    static constexpr Event<> OPEN_NPCCHAT_PANEL{"open_npcchat_panel"};
    static constexpr Event<TaskVo> OPEN_TASK_DIALOG{"open_task_dialog"};
    static constexpr Event<net::TaskInfoReceiveVo> MSG_TASK_PROCESS{"msg_task_process"}; // once for each task
};

} // namespace config

// The main screen's request, and the signals through which server events reach its widgets.
#pragma once

#include "net/Requests.h"
#include "platform/core/Signal.h"

namespace modules::mainUi {

struct MainUiLogic {
    MainUiLogic() = delete;

    static constexpr uint32_t LEAVE_DUNGEON = 1999; // the script that serves most dungeons

    // Runs the server script that takes the hero out of a dungeon or an activity map.
    static void exitCall(uint32_t script) { net::runScript(int32_t(script)); }
};

struct ReliveManage {
    // The hero has died. The revive store already knows.
    inline static platform::Signal<> updateData;
};

struct WarfareStatusManager {
    // The tournament's status has changed.
    inline static platform::Signal<> updateData;
};

} // namespace modules::mainUi

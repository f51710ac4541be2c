// The main screen's rules and its request, and the signals through which server events reach its widgets.
#pragma once

#include "net/Requests.h"
#include "platform/core/Signal.h"

#include <array>

namespace modules::mainUi {

// What decides whether the hero may change his PK mode.
struct PkSituation {
    bool escorting = false, fighting = false, inCityWar = false, inLeague = false, hasGuild = false;
};

// The outcome of a tap on the mentorship button: a request to send, or else a hint.
struct MentorChoice {
    int32_t request = 0;
    std::string_view refusal = {};
};

struct MainUiLogic {
    MainUiLogic() = delete;

    static constexpr uint32_t LEAVE_DUNGEON = 1999; // the script that serves most dungeons
    static constexpr int32_t MASTER_LEVEL = 70;

    // The hero's three active skills, by sex.
    static constexpr std::array<std::array<int32_t, 3>, 2> SKILLMAP{{{1001, 1002, 1003}, {1004, 1005, 1006}}};

    // Runs the server script that takes the hero out of a dungeon or an activity map.
    static void exitCall(uint32_t script) { net::runScript(int32_t(script)); }

    // Why the hero may not switch to a PK mode; empty if he may.
    static std::string_view pkRefusal(int32_t mode, const PkSituation& situation);
    static MentorChoice mentorChoice(int32_t heroLevel, int32_t playerLevel);
    // How full a potion reserve is, rounded up. A maximum of 0 gives 0.
    static int64_t reservePercent(int64_t reserve, int64_t maximum);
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

// The main screen's rules.
#pragma once

#include <cstdint>
#include <string_view>

namespace modules::mainUi {

// What decides whether the hero may change his PK mode.
struct PkSituation {
    bool escorting = false, fighting = false, inCityWar = false, inLeague = false, hasGuild = false;
};

struct MainUiLogic {
    MainUiLogic() = delete;

    // Why the hero may not switch to a PK mode; empty if he may.
    static std::string_view pkRefusal(int32_t mode, const PkSituation& situation);
    // How full a potion reserve is, rounded up. A maximum of 0 gives 0.
    static int64_t reservePercent(int64_t reserve, int64_t maximum);
};

} // namespace modules::mainUi

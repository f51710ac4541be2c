// The requests of the city war.
#pragma once

#include "net/Requests.h"
#include "net/messages/SmallActionType.h"

namespace modules::cityWar::CityWarNetLogic {

// Kept outside its function, unlike the other two script numbers, so that other code can name it
// too.
inline constexpr int32_t OPEN_DUNGEON_SCRIPT = 1109;

// The side panel polls with this, and it also follows a change of phase, of defender or of map.
inline void queryWarState() {
    net::smallAction(net::PlayerSmallActionType::MSG_QUERY_CITY_WAR_INFO);
}

inline void leaveCityFbActivity() {
    constexpr int32_t leaveScript = 1115;
    net::runScript(leaveScript);
}

inline void openCityWarPanel() {
    net::smallAction(net::PlayerSmallActionType::MSG_CITY_WAR_OPEN);
}

inline void openCityWarFb() {
    net::runScript(OPEN_DUNGEON_SCRIPT);
}

inline void enterCityWarFb() {
    constexpr int32_t enterScript = 1110;
    net::runScript(enterScript);
}

inline void queryCityWarFbInfo() {
    // The number of rows wanted goes along as the request's single parameter.
    constexpr int32_t rows = 10;
    net::smallAction(net::PlayerSmallActionType::MSG_CITY_WAR_FB_INFO, {rows});
}

} // namespace modules::cityWar::CityWarNetLogic

// The rules of the siege and of its holders' dungeon, and the texts that follow from its figures.
#pragma once

#include <cstdint>
#include <string>

namespace net {
struct CityWarReceiveVo;
}

namespace modules::cityWar {

// The actions of a city-war message.
enum Reply : int32_t { PANEL = 1, OUTER_CITY, PALACE, ALTARS };

// A name field that names nobody.
inline constexpr std::string_view NOBODY = "#*#";

namespace CityWarLogic {

inline constexpr char DUNGEON_COOL_DOWN[] = "CityFbPage_enterBtn_CD";

// Writes a message to the store and tells the views.
void keepReply(const net::CityWarReceiveVo& reply);
// The phase that the siege has entered, and how long it lasts.
void keepPhase(int32_t phase, int32_t secondsLeft);

std::string nameOr(const std::string& name, std::string_view none);
// Rounded up. The maximum must not be 0.
int64_t healthPercent(uint32_t health, uint32_t maximum);
std::string guardTimeLine();
// "周六 20:00:00", from a day code and a time of day as HHMMSS.
std::string openingTime(int32_t dayCode, int32_t timeOfDay);
bool holdsCity(); // the hero's guild does

// Each sends its request, or shows why not.
void enterWar();
void handleTask(int32_t taskId);
void useDungeon(); // opens or enters it, as its state allows

} // namespace CityWarLogic

} // namespace modules::cityWar

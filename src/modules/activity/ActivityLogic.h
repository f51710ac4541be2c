// The schedule of the timed activities, and the texts and the travel of the world bosses.
//
// Moments are milliseconds since 1970, and "now" is the server's clock. The table's clock times are those of
// the server's zone; the calendar day is the device's.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace config {
struct ActivityVo;
}

namespace modules::activity {

enum class ActivityStatus : uint32_t { levelTooLow = 1, notStarted = 2, ended = 3, running = 4 };

struct BossPrize {
    int32_t type = 0, amount = 0;
    bool bound = false;
};

namespace ActivityLogic {

bool checkIsDay(const config::ActivityVo& activity, int64_t day);
bool checkIsToday(const config::ActivityVo& activity);
// The moments at which the activity's start and end times fall today, whatever its day is.
int64_t startToday(const config::ActivityVo& activity);
int64_t endToday(const config::ActivityVo& activity);
// By the hero's level and the time of day; start and end are inclusive. It does not test the day.
ActivityStatus checkActivityStatus(const config::ActivityVo& activity);

// The ids of a day's activities, in the order of their start times.
std::vector<int32_t> activityRank(int64_t day);
// How many of today's activities are running now.
int32_t getActivityNum();
// When today's next territory war opens ("20:00"), or that it is running or over.
std::string getActivityUnityTime();
bool isInActivityScene();

// Markup that tells when a boss can be fought.
std::string getTimeStr(int32_t bossId);
// Three lines of markup about the boss whose details arrived last.
std::string getBossUpdateTxt();
// Closes the activity window and sends the hero to the boss, unless he may not enter its map.
void goToBoss(int32_t bossId);
std::vector<BossPrize> getItemInfo(int32_t bossId);

} // namespace ActivityLogic

} // namespace modules::activity

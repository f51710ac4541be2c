// The rules of the weekly calendar: what it says about an activity, and what joining one does.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace config {
struct ActivityVo;
}

namespace modules::activity {

// Where the day that the calendar shows lies in the current week.
enum class ShownDay { today, earlier, later };

namespace DailyLogic {

// Weekday 0 is Sunday, the last day of the week.
ShownDay whereIs(int32_t weekday);
// Noon of that day of the current week, in milliseconds since 1970.
int64_t dayOfThisWeek(int32_t weekday);
// Those of a day's activities that its card may name, in the order of their start.
std::vector<const config::ActivityVo*> specialsOn(int64_t day);

// "19:00 - 20:00", in the device's zone.
std::string timeSpan(const config::ActivityVo& activity);
// "(LV30以上)"; empty when both ends are limited.
std::string levelNote(const config::ActivityVo& activity);
uint32_t rowColour(const config::ActivityVo& activity, ShownDay day);

struct JoinButton {
    std::string label;
    bool enabled = false;
};
JoinButton joinButton(const config::ActivityVo& activity, ShownDay day);

// What the calendar shows when it opens: the running activity, or else the next one.
struct Featured {
    const config::ActivityVo* activity = nullptr; // null when nothing is left today or planned tomorrow
    std::string prefix = {};
    ShownDay day = ShownDay::today;
};
Featured featured();

// Sends the request or opens the activity's own page. A refusal shows its hint.
void join(const config::ActivityVo& activity);

} // namespace DailyLogic

} // namespace modules::activity

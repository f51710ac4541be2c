/*
 * Does the calendar's date arithmetic with std::chrono, converting between the months 0 to 11 used
 * here and chrono's 1 to 12.
 */
#include "modules/activity/DayMapLogic.h"

#include <chrono>

namespace modules::activity::DayMapLogic {

namespace chrono = std::chrono;

int32_t getMouthDays(int32_t year, int32_t month) {
    return int32_t(unsigned((chrono::year(year) / (month + 1) / chrono::last).day()));
}

Date getDays(Date date, int32_t weekday, int32_t targetWeekday) {
    const auto fromMonday = [](int32_t day) { return chrono::weekday(unsigned(day)) - chrono::Monday; };
    // Counting in days carries over month ends: from Wednesday 1 May, Monday is 0 - 2 days away,
    // which gives 29 April.
    const chrono::year_month_day target =
        chrono::sys_days(chrono::year(date.year) / (date.month + 1) / date.day) + fromMonday(targetWeekday) -
        fromMonday(weekday);
    return {int(target.year()), int32_t(unsigned(target.month())) - 1, int32_t(unsigned(target.day()))};
}

} // namespace modules::activity::DayMapLogic

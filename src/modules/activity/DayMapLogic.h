// Dates of the weekly calendar, whose weeks run from Monday to Sunday.
#pragma once

#include <cstdint>

namespace modules::activity::DayMapLogic {

struct Date {
    int32_t year, month /* 0 to 11 */, day;
    bool operator==(const Date&) const = default;
};

// The number of days in a month.
int32_t getMouthDays(int32_t year, int32_t month);
// The day that has the target weekday in the week of a date. Weekday 0 is Sunday.
Date getDays(Date date, int32_t weekday, int32_t targetWeekday);

} // namespace modules::activity::DayMapLogic

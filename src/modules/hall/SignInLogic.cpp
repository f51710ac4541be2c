/*
 * Computes the calendar's grid, reads the rewards from the static table, and asks the server to
 * run the scripts for state and sign-in. doSignIn relies on the mask in SignInData, and does not
 * change it itself.
 */
#include "modules/hall/SignInLogic.h"

#include "config/StaticRecords.h"
#include "modules/hall/Awards.h"
#include "modules/hall/SignInData.h"
#include "net/Requests.h"
#include "stores/CustomPools.h"
#include "widgets/Ask.h"

namespace modules::hall {

int32_t SignInLogic::getDays(int32_t year, int32_t month) {
    constexpr int32_t days[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31}, february = 1;
    const bool leap = (year % 4 == 0 && year % 100 != 0) || year % 400 == 0;
    // The month must be 0 to 11. The condition adds 1 for a leap February, so 2000 gives 29 and
    // 1900 gives 28.
    return days[month] + (month == february && leap);
}

MonthLayout SignInLogic::getDaysObj(const platform::LocalDate& date) {
    constexpr int32_t week = 7, december = 11;
    MonthLayout month{};
    month.dayNum = getDays(date.year, date.month);
    // Steps back from the date to the weekday of the 1st, with Sunday as 0. Wednesday the 17th
    // gives (7 + 3 - 16 % 7) % 7 = 1, a Monday. Adding a week first keeps the result from going
    // negative.
    month.preNum = (week + date.weekday - (date.day - 1) % week) % week;
    // At most 6 + 31 = 37 cells are used before this, so it stays positive.
    month.lastNum = MonthLayout::CELLS - month.dayNum - month.preNum;
    const int32_t before =
        date.month == 0 ? getDays(date.year - 1, december) : getDays(date.year, date.month - 1);
    for (int32_t cell = 0; cell < MonthLayout::CELLS; ++cell) {
        const int32_t day = cell - month.preNum + 1;
        // With preNum 3 and 30 days in the month before, cell 0 has day -2 and shows 28. After a
        // month of 31 days, day 32 shows 1.
        month.arr[size_t(cell)] = day < 1 ? day + before : day > month.dayNum ? day - month.dayNum : day;
    }
    return month;
}

std::vector<int32_t> SignInLogic::getTimes() {
    std::vector<int32_t> times;
    // Nothing is sorted here: the ascending order is that of the table's own keys.
    for (const auto& [key, row] : stores::CustomPools::staticData().signInCfg)
        if (key != VIP_AWARD) times.push_back(key);
    return times;
}

std::vector<platform::Ref<config::ItemVo>> SignInLogic::getAward(int32_t key, size_t most) {
    std::vector<platform::Ref<config::ItemVo>> items;
    const auto* const row = stores::CustomPools::staticData().signInCfg.find(key);
    if (!row) return items;
    for (const auto& entry : row->itemsArr) {
        // An entry lists id, number and binding in this order; a field that is left out reads as
        // 0.
        const auto field = [&](size_t i) {
            return i < entry.size() ? platform::Value(entry[i]).integer() : 0;
        };
        if (items.size() < most)
            items.push_back(itemOf({.id = uint32_t(field(0)), .num = field(1), .bind = field(2)}));
    }
    return items;
}

void SignInNetLogic::askSignInfo() {
    constexpr int32_t stateScript = 1331;
    net::runScript(stateScript);
}

void SignInNetLogic::doSignIn() {
    constexpr int32_t signScript = 1332;
    if (SignInData::getInstance().ifSignToday()) return widgets::hint("今日已签到");
    net::runScript(signScript);
}

} // namespace modules::hall

// The sign-in calendar's layout and rewards, and its two requests.
#pragma once

#include "platform/core/Clock.h"
#include "platform/core/Object.h"

#include <array>
#include <vector>

namespace config {
struct ItemVo;
}

namespace modules::hall {

// Six weeks that begin on a Sunday and hold one month.
struct MonthLayout {
    static constexpr int32_t CELLS = 42;
    int32_t preNum, dayNum, lastNum; // cells of the month before, of this one, and of the next
    std::array<int32_t, CELLS> arr;  // the day that each shows
};

namespace SignInLogic {

inline constexpr int32_t VIP_AWARD = 99; // its key in the table of rewards

int32_t getDays(int32_t year, int32_t month); // months count from 0
MonthLayout getDaysObj(const platform::LocalDate& date);
// The numbers of sign-ins that earn a reward, ascending.
std::vector<int32_t> getTimes();
// The first items of the reward for a number of sign-ins, or for VIP_AWARD.
std::vector<platform::Ref<config::ItemVo>> getAward(int32_t key, size_t most);

} // namespace SignInLogic

namespace SignInNetLogic {

void askSignInfo();
void doSignIn();

} // namespace SignInNetLogic

} // namespace modules::hall

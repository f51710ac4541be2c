// Events of the daily login prize.
#pragma once

#include <string_view>

namespace config {

struct LoginPrizeEvent {
    static constexpr std::string_view UPDATE_DES = "update_des"; // the numbers of days and draws have changed
    static constexpr std::string_view UPDATE_SINGLE_PRIZE_ITEM =
        "update_single_prize_item"; // the drawn ItemVo
};

} // namespace config

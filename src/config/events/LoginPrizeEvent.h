// Events of the daily login prize.
#pragma once

#include "framework/Event.h"

namespace config {

using framework::Event;

struct ItemVo;

struct LoginPrizeEvent {
    static constexpr Event<> UPDATE_DES{"update_des"}; // the numbers of days and draws have changed
    static constexpr Event<ItemVo> UPDATE_SINGLE_PRIZE_ITEM{"update_single_prize_item"}; // the drawn one
};

} // namespace config

// The hall of rewards.
#pragma once

#include "framework/Event.h"

namespace net {
struct RechAwardReceiveVo;
struct RechAwardVo;
} // namespace net

namespace config {

using framework::Event;

struct HallEvents {
    static constexpr Event<> OPEN_HALL{"open_hall"};
    static constexpr Event<> SHOW_SIGN_INFO{"show_sign_info"};
    // Tab; page of the top-up tab.
    static constexpr Event<int32_t, int32_t> OPEN_HALL_TO_INDEX{"open_hall_to_index"};
    static constexpr Event<net::RechAwardVo> OPEN_FIRST_RECH_GUIDE{"open_first_rech_guide"};
    static constexpr Event<> SHOW_FIRST_RECH_GUIDE{"show_first_rech_guide"};
    static constexpr Event<net::RechAwardReceiveVo> MSG_RECHAWARD_RECE{"msg_rechaward_rece"};
};

} // namespace config

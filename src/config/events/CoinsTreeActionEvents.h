// The money tree.
#pragma once

#include "framework/Event.h"

namespace net {
struct PlayerSmallActionReceiveVo;
}

namespace config {

using framework::Event;

// The three numbers of UPDATE_EXP_LEVEL share one type, so only their order tells owner,
// experience and level apart.
struct CoinsTreeActionEvents {
    static constexpr Event<net::PlayerSmallActionReceiveVo> RECEIVE_INFO{"receive_info"};
    // Owner; experience; level.
    static constexpr Event<int32_t, int32_t, int32_t> UPDATE_EXP_LEVEL{"update_exp_level"};
    // From here on the events carry nothing; listeners must get the changed data elsewhere.
    static constexpr Event<> UPDATE_SELF_INFO{"update_self_info"};
    static constexpr Event<> UPDATE_FRIEND_WATERING{"update_friend_watering"};
    static constexpr Event<> UPDATE_GET_COINS{"update_get_coins"};
    static constexpr Event<> UPDATE_RECORD{"update_record"};
};

} // namespace config

// The activity window, world bosses and ranking activities.
#pragma once

#include "framework/Event.h"

namespace net {
struct RankActivityDetailReceVo;
struct RankActivityReceVo;
} // namespace net

namespace config {

using framework::Event;

struct ActivityEventList {
    static constexpr Event<int32_t> SHOW_BOSS_DETAIL{"show_boss_detail"}; // boss id
    static constexpr Event<> GET_BOSS_TIME{"get_boss_time"};
    static constexpr Event<> GET_BOSS_DETAIL{"get_boss_detail"};
    static constexpr Event<> CLOSE_ACTIVITY{"close_activity"};
    static constexpr Event<int32_t> UPDATE_ACTIVITY_STATE{"update_activity_state"}; // activity id
    static constexpr Event<net::RankActivityReceVo> MSG_RANK_ACTIVITY{"msg_rank_activity"};
    static constexpr Event<net::RankActivityDetailReceVo> MSG_RANK_ACTIVITY_DETAIL{
        "msg_rank_activity_detail"};
};

} // namespace config

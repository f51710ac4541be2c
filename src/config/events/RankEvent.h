// The rankings.
#pragma once

#include "framework/Event.h"

namespace net {
struct RankExtendReceiveVo;
struct RankReceiveVo;
} // namespace net

namespace config {

using framework::Event;

struct RankEvent {
    static constexpr Event<> OPEN_RANK{"open_rank"};
    // The payload is a received record, so the event stands for the answer and not for the request
    // that GET may suggest.
    static constexpr Event<net::RankReceiveVo> GET_RANK_INFO{"get_rank_info"};
    static constexpr Event<net::RankExtendReceiveVo> GET_RANK_EXTEND{"get_rank_extend"};
};

} // namespace config

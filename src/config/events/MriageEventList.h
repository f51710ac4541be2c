// Appearances of pets and mounts.
#pragma once

#include "framework/Event.h"

namespace net {
struct MriageReceiveVo;
}

namespace config {

using framework::Event;

struct MriageEventList {
    static constexpr Event<net::MriageReceiveVo> MSG_MRIAGE_INFO{"msg_mriage_info"};
    static constexpr Event<> MSG_MRIAGE_REFRESH{"msg_mriage_refresh"};
};

} // namespace config

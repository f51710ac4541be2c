// The mall.
#pragma once

#include "framework/Event.h"

namespace net {
struct StoreLimitReceiveVo;
}

namespace config {

using framework::Event;

struct StoreEvent {
    // Carries the limits only; requests to show the mall are in UiEvent, such as STORE_SHOW.
    static constexpr Event<net::StoreLimitReceiveVo> STORE_LIMIT_INFO{"store_limit_info"};
};

} // namespace config

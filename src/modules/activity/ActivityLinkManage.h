// The signals through which the state of a running activity reaches its panel on the main screen.
#pragma once

#include "platform/core/Signal.h"

namespace net {
struct PlayerSmallActionReceiveVo;
}

namespace modules::activity {

struct ActivityLinkManage {
    using Report = platform::Signal<const net::PlayerSmallActionReceiveVo&>;

    // Parameter 0 is the activity's type, parameter 1 the seconds left.
    inline static Report updateActivityTime;
    inline static Report updateActivityCamp;     // the hero's side
    inline static Report updateActivityIntegral; // the scores
};

} // namespace modules::activity

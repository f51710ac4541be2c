// The server's clock, as the client keeps it: set by each heartbeat, moved on by the device's own clock in
// between. From it comes the tick of a second on which everything hangs that counts down.
#pragma once

#include "platform/core/Signal.h"

namespace framework {
class Application;
}

namespace modules::netActions {

struct HeartBeat {
    HeartBeat() = delete;

    // Called at each heartbeat, about once a minute.
    inline static platform::Signal<> everyMinute;
};

void addHeartBeatController(framework::Application& application);

} // namespace modules::netActions

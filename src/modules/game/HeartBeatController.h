// The server's clock, as the client keeps it: set by each heartbeat, moved on by the device's own clock in
// between. From it comes the tick of a second on which everything hangs that counts down.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addHeartBeatController(framework::Application& application);

} // namespace modules::game

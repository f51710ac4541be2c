// The requests with which a role that has just been chosen learns everything about itself.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addStartRequests(framework::Application& application);

} // namespace modules::game

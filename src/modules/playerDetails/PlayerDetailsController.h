// Asks for another player's details, and opens their window when they arrive.
#pragma once

namespace framework {
class Application;
}

namespace modules::playerDetails {

void addController(framework::Application& application);

} // namespace modules::playerDetails

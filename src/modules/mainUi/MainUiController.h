// Shows the main screen from the entry into the world until the logout, and passes the game's events to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::mainUi {

void addController(framework::Application& application);

} // namespace modules::mainUi

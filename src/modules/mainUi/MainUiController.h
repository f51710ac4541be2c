// Shows the main screen from the entry into the world until the logout, and passes the game's events to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::mainUi {

void addController(framework::Application& application);

// Shows or hides the badge that says that the hero fights by himself.
void setAutoPlay(bool on);

} // namespace modules::mainUi

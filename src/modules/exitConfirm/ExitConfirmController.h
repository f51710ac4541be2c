// Opens the reminder of what is left to do today, for a player who is about to leave the game.
#pragma once

namespace framework {
class Application;
}

namespace modules::exitConfirm {

void addController(framework::Application& application);

} // namespace modules::exitConfirm

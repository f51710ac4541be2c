// Binds the messages about roles and about what they do to the commands that carry them out.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addNetActionsController(framework::Application& application);

} // namespace modules::game

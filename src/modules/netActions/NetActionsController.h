// Binds the messages about roles and about what they do to the commands that carry them out.
#pragma once

namespace framework {
class Application;
}

namespace modules::netActions {

// A feature that answers messages with commands enters them likewise, at Messages::APPSTART.
void addNetActionsController(framework::Application& application);

} // namespace modules::netActions

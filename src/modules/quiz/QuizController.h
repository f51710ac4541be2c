// Invites the player when a quiz begins, and opens and closes its window as the server says.
#pragma once

namespace framework {
class Application;
}

namespace modules::quiz {

void addController(framework::Application& application);

} // namespace modules::quiz

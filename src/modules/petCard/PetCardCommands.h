// Keeps the card store in step with the server, and tells the player and the pages how requests ended.
#pragma once

namespace framework {
class Application;
}

namespace modules::petCard {

void addCommands(framework::Application& application);

} // namespace modules::petCard

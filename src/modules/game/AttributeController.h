// Changes of a role's numbers: they go into his record, or into the store of the feature that they belong to,
// the player is told what he gained or lost, and the views hear of it.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addAttributeController(framework::Application& application);

} // namespace modules::game

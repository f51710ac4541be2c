// Applies the server's messages about items to the stores: gains, losses, counts, putting on and taking off,
// details, the goods of an NPC shop, and cool-downs. The client never moves or merges items by itself.
#pragma once

namespace framework {
class Application;
}

namespace modules::bag {

void addItemCommands(framework::Application& application);

} // namespace modules::bag

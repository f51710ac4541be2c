// Registers the bag: the commands for item messages, the signals of BagLinks.h, and the controller of the
// role window.
#pragma once

namespace framework {
class Application;
}

namespace modules::bag {

void addController(framework::Application& application);

} // namespace modules::bag

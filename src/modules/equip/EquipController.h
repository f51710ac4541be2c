// Registers the forge: its window, the command for its replies, and the listeners that keep its cool-down and
// badge.
#pragma once

namespace framework {
class Application;
}

namespace modules::equip {

void addController(framework::Application& application);

} // namespace modules::equip

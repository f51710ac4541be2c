// Applies the server's buff records, and opens the list of the hero's buffs.
#pragma once

namespace framework {
class Application;
}

namespace modules::buff {

void addController(framework::Application& application);

} // namespace modules::buff

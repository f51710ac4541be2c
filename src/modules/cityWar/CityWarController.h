// Tells the hero his part in the siege, and opens the skills of the seal.
#pragma once

namespace framework {
class Application;
}

namespace modules::cityWar {

void addController(framework::Application& application);

} // namespace modules::cityWar

// Keeps track of whether the hero is alive, and shows the revive window while he is not.
#pragma once

namespace framework {
class Application;
}

namespace modules::playerRelife {

void addController(framework::Application& application);

} // namespace modules::playerRelife

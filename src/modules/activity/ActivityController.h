// Opens the activity window, and passes news of the world bosses on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::activity {

void addController(framework::Application& application);

} // namespace modules::activity

// Opens the window of the daily login prize and passes the drawn prizes on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::loginPrize {

void addController(framework::Application& application);

} // namespace modules::loginPrize

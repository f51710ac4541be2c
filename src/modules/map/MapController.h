// Opens the map window, and passes the hero's steps and his team's places on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::map {

void addController(framework::Application& application);

} // namespace modules::map

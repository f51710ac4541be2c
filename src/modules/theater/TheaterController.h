// Starts, skips and ends cut-scenes.
#pragma once

namespace framework {
class Application;
}

namespace modules::theater {

void addController(framework::Application& application);

} // namespace modules::theater

// Opens the window of auto-play and settings, and lets the hero drink when he runs low.
#pragma once

namespace framework {
class Application;
}

namespace modules::autoPlay {

void addController(framework::Application& application);

} // namespace modules::autoPlay

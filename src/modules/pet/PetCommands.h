// Keeps the hero's pets and mounts, their appearance cards and the pet horoscope in step with the server, and
// tells the scene of new looks.
#pragma once

namespace framework {
class Application;
}

namespace modules::pet {

void addCommands(framework::Application& application);

} // namespace modules::pet

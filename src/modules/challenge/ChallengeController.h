// Opens the challenge window, the sweep and score windows, and the pop-ups of a ranking duel.
#pragma once

namespace framework {
class Application;
}

namespace modules::challenge {

void addController(framework::Application& application);

} // namespace modules::challenge

// Applies task messages, plays their effects, and opens the task window and the assistant.
#pragma once

namespace framework {
class Application;
}

namespace modules::task {

void addController(framework::Application& application);

} // namespace modules::task

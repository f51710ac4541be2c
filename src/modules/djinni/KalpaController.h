// Takes the kalpa's messages, and opens its window.
#pragma once

namespace framework {
class Application;
}

namespace modules::djinni {

// Also adds the commands of the immortal rank.
void addController(framework::Application& application);

} // namespace modules::djinni

// Opens the chat window, and passes new lines and the things to insert on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::chat {

void addController(framework::Application& application);

} // namespace modules::chat

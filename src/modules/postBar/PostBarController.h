// Opens and closes the forum's window, and passes page switches and faces on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::postBar {

void addController(framework::Application& application);

} // namespace modules::postBar

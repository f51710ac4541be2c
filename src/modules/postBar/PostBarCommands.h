// Puts the forum's answers into its store, tells the views, and sends the requests that follow from them.
#pragma once

namespace framework {
class Application;
}

namespace modules::postBar {

void addCommands(framework::Application& application);

} // namespace modules::postBar

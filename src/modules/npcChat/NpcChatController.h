// Opens the dialog window for what an NPC says and for a task that he offers or takes back.
#pragma once

namespace framework {
class Application;
}

namespace modules::npcChat {

void addController(framework::Application& application);

} // namespace modules::npcChat

// Opens an NPC's shop when its goods arrive. Purchases go through the goods' detail box.
#pragma once

namespace framework {
class Application;
}

namespace modules::npcShop {

void addController(framework::Application& application);

} // namespace modules::npcShop

// Chooses the newcomer's current gift bag, and opens its window beside the main screen's icon.
#pragma once

namespace framework {
class Application;
}

namespace modules::giftBag {

void addController(framework::Application& application);

} // namespace modules::giftBag

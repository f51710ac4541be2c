// Opens the windows for top-ups: the packages, and the payment by prepaid card.
#pragma once

namespace framework {
class Application;
}

namespace modules::recharge {

void addController(framework::Application& application);

} // namespace modules::recharge

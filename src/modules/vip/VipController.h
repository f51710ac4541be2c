// Opens the VIP window and tells it of new points and claimed gifts.
#pragma once

namespace framework {
class Application;
}

namespace modules::vip {

void addController(framework::Application& application);

} // namespace modules::vip

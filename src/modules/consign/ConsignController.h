// Opens the market's window and passes the market's events on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::consign {

void addController(framework::Application& application);

} // namespace modules::consign

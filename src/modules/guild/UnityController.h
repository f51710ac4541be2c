// Opens the guild's windows and passes the guild's events on to them.
#pragma once

namespace framework {
class Application;
}

namespace modules::guild {

void addController(framework::Application& application);

} // namespace modules::guild

// Shows the notices of the static table that server scripts ask for.
#pragma once

namespace framework {
class Application;
}

namespace modules::notice {

void addController(framework::Application& application);

} // namespace modules::notice

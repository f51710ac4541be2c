// Opens the activity hall and the guide to the first top-up.
#pragma once

namespace framework {
class Application;
}

namespace modules::hall {

void addController(framework::Application& application);

} // namespace modules::hall

// Opens the mall and keeps its limited offers up to date.
#pragma once

namespace framework {
class Application;
}

namespace modules::store {

void addController(framework::Application& application);

} // namespace modules::store

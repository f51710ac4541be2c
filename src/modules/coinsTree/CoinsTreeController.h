// Opens the money tree's window and passes the server's answers on to it.
#pragma once

namespace framework {
class Application;
}

namespace modules::coinsTree {

void addController(framework::Application& application);

} // namespace modules::coinsTree

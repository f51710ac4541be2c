// Messages about who somebody is: he comes into view, has another name, is married.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addRoleCommands(framework::Application& application);

} // namespace modules::game

// The controllers that this feature brings.
#pragma once

namespace framework {
class Application;
}

namespace modules::login {

void addLoginController(framework::Application& application);
void addReconnectController(framework::Application& application);

} // namespace modules::login

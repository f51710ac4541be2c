// The controllers that this feature brings.
#include "framework/Application.h"
#include "modules/login/LoginController.h"
#include "modules/login/ReconnectController.h"

namespace modules::login {

using platform::make;

// Makes a new controller with each call and hands it to the application.
void addLoginController(framework::Application& application) {
    application.addObserver(make<LoginController>());
}

// The controller made here starts with no attempts counted.
void addReconnectController(framework::Application& application) {
    application.addObserver(make<ReconnectController>());
}

} // namespace modules::login

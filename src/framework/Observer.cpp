#include "framework/Observer.h"

#include "framework/Application.h"

namespace framework {

void Observer::raiseLocal(std::string_view event, Arguments values) {
    if (application_) application_->raise(event, values);
}

void Observer::raiseGlobal(std::string_view event, Arguments values) {
    if (application_) Application::dispatchEverywhere(event, values);
}

} // namespace framework

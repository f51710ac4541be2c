#include "framework/Observer.h"

#include "framework/Application.h"

#include <boost/core/demangle.hpp>

namespace framework {

std::string Observer::observerID() const {
    if (!observerID_.empty()) return observerID_;
    const std::string name = boost::core::demangle(typeid(*this).name());
    return name.substr(name.rfind(':') + 1); // without its namespaces
}

void Observer::raiseLocal(std::string_view event, Arguments values) {
    if (application_) application_->raise(event, values);
}

void Observer::raiseGlobal(std::string_view event, Arguments values) {
    if (application_) Application::dispatchEverywhere(event, values);
}

} // namespace framework

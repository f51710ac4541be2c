#include "framework/Application.h"

#include "platform/core/Log.h"

#include <stdexcept>

namespace framework {

Application::Registry& Application::registry() {
    static Registry applications;
    return applications;
}

const Application::Registry& Application::allApplications() {
    return registry();
}

Application* Application::createApplication(const std::string& id) {
    if (hasApplication(id)) throw std::runtime_error("Application " + id + " Existing");
    return registry().emplace(id, platform::make<Application>(id)).first->second.get();
}

Application* Application::getApplication(std::string_view id) {
    const auto found = registry().find(id);
    if (found == registry().end()) throw std::runtime_error("Application " + std::string(id) + " Undefined");
    return found->second.get();
}

Ref<Application> Application::deleteApplication(std::string_view id) {
    Ref<Application> application(getApplication(id));
    registry().erase(registry().find(id));
    application->dispose();
    return application;
}

std::vector<std::string> Application::allApplicationIDs() {
    std::vector<std::string> ids;
    for (const auto& [id, application] : registry()) ids.push_back(id);
    return ids;
}

void Application::dispatchEverywhere(std::string_view event, Arguments values) {
    const Registry applications = registry();
    for (const auto& [id, application] : applications) application->dispatchGlobalEvent(event, values);
}

void Application::addCommand(std::string_view event, CommandKind kind) {
    bindCommand(event, [this, kind = std::move(kind)](Arguments values) {
        const Ref<ICommand> command = kind();
        command->setApp(this);
        command->execute(values.empty() ? Value() : values.front());
        command->setApp(nullptr);
    });
}

void Application::bindCommand(std::string_view event, Handler handler) {
    if (!commands_.try_emplace(std::string(event), std::move(handler)).second)
        platform::logError("Command " + std::string(event) + " Existing");
}

void Application::removeCommand(std::string_view event) {
    const auto found = commands_.find(event);
    if (found != commands_.end()) commands_.erase(found);
}

void Application::raise(std::string_view event, Arguments values) {
    const auto found = commands_.find(event);
    if (found == commands_.end()) return observers_.dispatchLocal(event, values);
    const Handler command = found->second; // a copy, because a command may remove itself
    command(values);
}

void Application::dispose(bool flag) {
    if (disposed()) return;
    Object::dispose(flag);
    observers_.dispose();
}

} // namespace framework

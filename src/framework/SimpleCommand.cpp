#include "framework/SimpleCommand.h"

#include "framework/Application.h"

namespace framework {

// A command that is made by hand and not by a dispatch works for the program's one application.
SimpleCommand::SimpleCommand() {
    const auto& applications = Application::allApplications();
    if (!applications.empty()) setApp(applications.begin()->second.get());
}

} // namespace framework

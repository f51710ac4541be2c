// Pages that developers look at in place of the login, by the names that the option "show" knows.
#pragma once

#include "framework/Application.h"

namespace app {

// What opens the page; null when there is none of that name.
framework::Application::CommandKind developerPage(std::string_view name);

} // namespace app

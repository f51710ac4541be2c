// The icon that flies in when a team invitation or application waits for an answer.
#pragma once

namespace framework {
class Application;
}

namespace modules::flyIcon {

void addController(framework::Application& application);

} // namespace modules::flyIcon

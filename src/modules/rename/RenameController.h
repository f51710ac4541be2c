// Opens the rename window when the server asks for it, and offers a free rename after a merge of servers.
#pragma once

namespace framework {
class Application;
}

namespace modules::rename {

void addController(framework::Application& application);

} // namespace modules::rename

// Shows the tournament's prompts when the server calls for them, and reminds the hero to sign up.
#pragma once

namespace framework {
class Application;
}

namespace modules::warfare {

void addPrompts(framework::Application& application);

} // namespace modules::warfare

// The commands for the card dream's answers: the sides and steps of a battle, and the lists of bosses.
#pragma once

namespace framework {
class Application;
}

namespace modules::cardDream {

void addCommands(framework::Application& application);

} // namespace modules::cardDream

// The team's messages: its member list, its events, and the members' health and places.
#pragma once

namespace framework {
class Application;
}

namespace modules::game {

void addTeamCommands(framework::Application& application);

} // namespace modules::game

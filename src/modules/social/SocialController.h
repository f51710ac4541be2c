// Opens the social window, the friend invitations and the experience bottle's pop-up, and takes other
// features' requests to add a friend or to invite a player to the team.
#pragma once

namespace framework {
class Application;
}

namespace modules::social {

void addController(framework::Application& application);

} // namespace modules::social

// The checks before a contact is added, and the command for the answers about contacts.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::social::FriendLogic {

// Sends the request unless the friend list is full, which shows a hint.
void addIfRoom(int32_t playerId, int32_t group);
// The same, but also refuses a player who is a friend or an enemy already.
void addContact(int32_t playerId, int32_t group);

void addCommands(framework::Application& application);

} // namespace modules::social::FriendLogic

/*
 * Ties each admitted guest to a player's id. The map is keyed by address, so the entry must go
 * when the guest leaves.
 */
#include "world/ForumServer.h"

namespace world {

ForumServer::ForumServer() : Server(net::tables().forum, {net::PostBarProtocol::MSG_LOGIN}) {}

void ForumServer::admit(Guest& guest, int32_t playerId) {
    welcome(guest);
    readers_[&guest] = playerId;
}

int32_t ForumServer::readerOf(const Guest& guest) const {
    const auto found = readers_.find(&guest);
    return found == readers_.end() ? 0 : found->second;
}

} // namespace world

// Lets every account in and sends it to the game server with a ticket.
#pragma once

#include "world/Server.h"

namespace world {

class GameServer;

class AccountServer : public Server {
public:
    explicit AccountServer(Ref<GameServer> game);

    // Given in place of a ticket when it is not 0: 1 wrong password, 12 banned, 21 full …
    uint32_t refusal = 0;

private:
    Ref<GameServer> game_;
};

} // namespace world

// The forum's connections, and which player is behind each. The forum's rules are in features/Forum.cpp.
#pragma once

#include "world/GameServer.h"

namespace world {

class ForumServer : public Server {
public:
    ForumServer();

    // Accepts a login.
    void admit(Guest& guest, int32_t playerId);
    // 0 before the login.
    int32_t readerOf(const Guest& guest) const;

private:
    void onLeave(Guest& guest) override { readers_.erase(&guest); }

    std::map<const Guest*, int32_t> readers_;
};

} // namespace world

// The steps `server raves` and `server recovers` (scripts/README.md): the local servers flood the running
// game with well-formed messages that hold any values. They exist as long as this object does.
#pragma once

#include "platform/script/Steps.h"
#include "world/script/MadMessages.h"

namespace world {

class MadServers {
public:
    explicit MadServers(World& world);
    ~MadServers();
    MadServers(const MadServers&) = delete;

private:
    using Script = platform::script::Player;

    platform::script::Step readRaves(Line& line);
    std::array<Server*, 3> servers() const;
    void startListening();
    void overhear(Server& server, uint16_t id, net::INetMsg& message);
    void rave(Script& script, int64_t count, bool aboutSession);
    MadMessages::Message nextMessage(bool aboutSession);
    void send(const MadMessages::Message& message);

    World& world_;
    MadValues values_{world_};
    std::optional<MadMessages> messages_; // only a script that has the step pays for them
    bool hasRaved_ = false, raving_ = false, sending_ = false;
};

} // namespace world

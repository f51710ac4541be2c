// The connections that the client holds now, each in its slot.
#pragma once

#include "platform/core/Object.h"

#include <cstdint>
#include <span>

namespace net {

// What a request needs of a connection.
class Connection : public platform::Object {
public:
    virtual bool connected() const = 0;
    // Hands a whole frame on at once.
    virtual void write(std::span<const uint8_t> frame) = 0;
};

struct CommonNet {
    CommonNet() = delete;

    inline static platform::Ref<Connection> ACC_SOCKET, GAME_SOCKET, POSTBAR_SOCKET;
    // Only where the settings name a host for it; what it receives is dropped.
    inline static platform::Ref<Connection> DEBUG_SOCKET;

    inline static bool isReconnection = false; // logging in again after a connection was lost
    inline static bool isGameCreated = false;  // the hero's record has been handled

    // Ends the connection in a slot, if there is one, and empties the slot.
    static void drop(platform::Ref<Connection>& slot) {
        if (slot) std::exchange(slot, nullptr)->dispose();
    }

    // Ends those that a session needs: to the account server and to the game server.
    static void dropSession() {
        drop(ACC_SOCKET);
        drop(GAME_SOCKET);
    }

    // At logout: forgets the session. The slots are their owners' matter.
    static void dispose() { isReconnection = isGameCreated = false; }
};

} // namespace net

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
};

} // namespace net

// Marks what an answer will be about, such as the notice that was just sent. It clears itself when the
// connection is lost or the player logs out, since the answer will never come then. A second press is the
// business of net::once.
//
//     data.sending.begin();                      // with the request
//     if (data.sending.waiting()) keep(data.sentText);
#pragma once

#include "net/CommonNet.h"

namespace net {

class Pending {
public:
    void begin() {
        connection_ = CommonNet::GAME_SOCKET;
        beforeLogin_ = CommonNet::isReconnection;
    }
    void end() { connection_ = {}; }

    bool waiting() const {
        // A server drops what it gets while the player is logging in again, so that wait ends with the login.
        if (beforeLogin_ && !CommonNet::isReconnection) return false;
        const auto connection = connection_.lock();
        return connection && connection->connected();
    }

private:
    platform::Weak<Connection> connection_;
    bool beforeLogin_ = false;
};

} // namespace net

// The one way out: requests become frames and go to the connection of their kind.
#pragma once

#include "net/Message.h"

namespace net {

class MessageTable;

class SendActionManager {
public:
    static SendActionManager& getInstance();

    // Sends at once. A request whose connection does not stand, or whose id is bound to no message of this
    // kind, is dropped.
    void sendMsgVo(SendVo& vo);
    void sendMsgVo(SendVo&& vo) { sendMsgVo(vo); }
    // The same for the requests of the forum.
    void sendPostBarMsgVo(SendVo& vo);
    void sendPostBarMsgVo(SendVo&& vo) { sendPostBarMsgVo(vo); }

    // The number of the next frame: one counter for all connections, for as long as the program runs.
    uint32_t sendPackageCount() const { return sendPackageCount_; }

private:
    SendActionManager() = default;
    void send(const MessageTable& table, SendVo& vo);

    uint32_t sendPackageCount_ = 0;
};

} // namespace net

// The one way in: frames become messages, which raise their events before the next frame is looked at.
#pragma once

#include <cstdint>
#include <span>

namespace net {

class MessageTable;

class ReceiveActionManger {
public:
    static ReceiveActionManger& getInstance();

    // Takes a whole frame of the account or the game connection. Unknown ids are dropped; a damaged frame is
    // a DataError.
    void receiveMsg(std::span<const uint8_t> frame);
    // The same for the forum connection.
    void recePostBarMsg(std::span<const uint8_t> frame);

private:
    ReceiveActionManger() = default;
    void receive(const MessageTable& table, std::span<const uint8_t> frame);
};

} // namespace net

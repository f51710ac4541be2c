// A TCP connection. What happens on it is told between frames, never from inside a call:
//   CONNECT         it stands; only now can something be written
//   SOCKET_DATA     more bytes have arrived
//   CLOSE           the other side has closed it, or it broke after it stood
//   IO_ERROR        it never came about (ErrorEvent)
//   SECURITY_ERROR  the device does not allow it (ErrorEvent)
#pragma once

#include "platform/core/EventDispatcher.h"

#include <memory>
#include <span>

namespace platform {

class Socket : public EventDispatcher {
public:
    Socket();

    // One object serves one connection.
    void connect(const std::string& host, uint32_t port);
    bool connected() const;

    // Hands the bytes on at once. Dropped while there is no connection.
    void write(std::span<const uint8_t> data);

    // What has arrived and was not taken yet. The span holds until the next event of this socket.
    std::span<const uint8_t> received() const;
    void take(size_t count);

    // Ends the connection now. No event follows, not even for what has already arrived.
    void close();
    void dispose(bool flag = false) override;

protected:
    ~Socket() override;

private:
    friend class ServerSocket;
    struct Line; // outlives the socket while the system still works for it
    std::shared_ptr<Line> line_;
};

} // namespace platform

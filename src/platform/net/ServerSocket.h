// Waits for TCP connections and raises CONNECT (AcceptEvent) for each.
#pragma once

#include "platform/net/Socket.h"

namespace platform {

struct AcceptEvent : Event {
    explicit AcceptEvent(Ref<Socket> socket) : Event(events::CONNECT), socket(std::move(socket)) {}
    Ref<Socket> socket; // stands already; it ends when nobody keeps it
};

class ServerSocket : public EventDispatcher {
public:
    ServerSocket();

    // Port 0 takes one that is free. False, with a log line, when the address cannot be had.
    bool listen(uint16_t port = 0, const std::string& address = "127.0.0.1");
    uint16_t port() const; // 0 while it does not listen
    void close();
    void dispose(bool flag = false) override;

protected:
    ~ServerSocket() override;

private:
    struct Gate;
    std::shared_ptr<Gate> gate_;
};

} // namespace platform

// Cuts what arrives on a connection into frames and hands them on, one after the other.
#pragma once

#include "platform/net/Socket.h"

namespace net {

class SocketCode : public platform::Object {
public:
    using Handler = std::function<void(std::span<const uint8_t> frame)>;

    void setSocket(platform::Ref<platform::Socket> socket) { socket_ = std::move(socket); }
    void setDecodePackageFun(Handler handler) { decodePackageFun_ = std::move(handler); }

    // Hands on every frame that is all there. An error in one is reported, and the next one follows. A
    // handler may close the connection or dispose this object; what is left then is dropped. False when the
    // stream itself is broken: nothing more can be read from it.
    [[nodiscard]] bool decode();

private:
    platform::Ref<platform::Socket> socket_;
    Handler decodePackageFun_;
};

} // namespace net

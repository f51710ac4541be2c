// The client's connections. Whoever needs one makes it, puts it in its slot of CommonNet and connects it:
//
//     auto socket = make<AccSocket>();
//     CommonNet::ACC_SOCKET = socket;
//     socket->connect(GameConfig::accSocketIp, GameConfig::accSocketPort);
//
// A connection that ended stays in its slot until its owner drops it; requests to it are lost meanwhile. A
// new connection is a new object.
#pragma once

#include "net/CommonNet.h"
#include "net/SocketCode.h"
#include "net/messages/ForumMessages.h"
#include "platform/core/Callback.h"

namespace net {

class BaseSocket : public Connection {
public:
    // Every frame that arrives goes to the function. Without one, what arrives is dropped. The log calls the
    // other side by its name.
    explicit BaseSocket(SocketCode::Handler decodePackageFun = {}, std::string_view server = "server")
        : handler_(std::move(decodePackageFun)), server_(server) {}

    void construct() override;
    void connect(const std::string& host, uint32_t port);
    bool connected() const override { return socket_->connected(); }
    void write(std::span<const uint8_t> frame) override { socket_->write(frame); }
    // Closes it at once. Nothing more is heard of it, whatever has arrived.
    void dispose(bool flag = false) override;

protected:
    virtual void onConnect() {}
    virtual void onClose() {}
    virtual void ioError() {}
    virtual void securityError() {}

private:
    void socketData();
    void closed();

    SocketCode::Handler handler_;
    std::string server_; // and its address
    bool heard_ = false; // from the server
    platform::Ref<platform::Socket> socket_ = platform::make<platform::Socket>();
    platform::Ref<SocketCode> code_ = platform::make<SocketCode>();
};

// To the account server: sends the account's login when it stands. When it cannot be reached, the
// reconnection takes over.
class AccSocket : public BaseSocket {
public:
    AccSocket();

protected:
    void onConnect() override;
    void ioError() override;
};

// To the game server: presents the ticket when it stands. When the server closes it, the reconnection takes
// over.
class GameSocket : public BaseSocket {
public:
    // What the account server gave.
    GameSocket(uint32_t idAccount, uint32_t ticket);

protected:
    void onConnect() override;
    void onClose() override;
    void ioError() override;
    void securityError() override;
    virtual void getBack(); // by the reconnection

private:
    uint32_t idAccount_, ticket_;
};

// To the forum's server: presents the key when it stands. However it ends, the forum is left.
class PostBarSocket : public BaseSocket {
public:
    explicit PostBarSocket(PostBarLoginSendVo login);

protected:
    void onConnect() override;
    void onClose() override;
    void ioError() override;
    void securityError() override;

private:
    void leave(std::string_view hint);

    PostBarLoginSendVo login_;
};
// Empties the forum's store.
inline platform::Callback<> clearPostBarData;

} // namespace net

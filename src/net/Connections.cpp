/*
 * Carries the life of a connection from connecting to its end. BaseSocket turns socket events into
 * virtual calls and passes arriving bytes to the decoder, which hands frames to the receive
 * manager. The derived classes send their login as soon as the connection stands, and decide what
 * its end means: a reconnection for the account and game servers, leaving the forum for the third.
 */
#include "net/Connections.h"

#include "config/GameConfig.h"
#include "config/events/PostBarEventList.h"
#include "config/events/UiEvent.h"
#include "net/Hint.h"
#include "net/MessageTable.h"
#include "net/ReceiveActionManger.h"
#include "net/Requests.h"
#include "net/messages/LoginMessages.h"
#include "platform/core/Log.h"

namespace net {

using config::GameConfig;
using config::UiEvent;
namespace events = platform::events;

void BaseSocket::construct() {
    Connection::construct();
    code_->setSocket(socket_);
    code_->setDecodePackageFun(handler_);
    socket_->on(events::CONNECT, this, &BaseSocket::onConnect);
    socket_->on(events::SOCKET_DATA, this, &BaseSocket::socketData);
    socket_->on(events::CLOSE, this, &BaseSocket::closed);
    const auto onFailure = [this](std::string_view type, void (BaseSocket::*failed)()) {
        socket_->on(type, this, [this, failed](platform::Event& event) {
            platform::logWarn(server_ + ": " + std::string(dynamic_cast<platform::ErrorEvent&>(event).text));
            (this->*failed)();
        });
    };
    onFailure(events::IO_ERROR, &BaseSocket::ioError);
    onFailure(events::SECURITY_ERROR, &BaseSocket::securityError);
}

void BaseSocket::connect(const std::string& host, uint32_t port) {
    // The address is appended to the name for the log, so an object should be connected only once.
    server_ += " " + host + ":" + std::to_string(port);
    socket_->connect(host, port);
}

void BaseSocket::socketData() {
    heard_ = true;
    if (!handler_) return socket_->take(socket_->received().size());
    // A frame's handler may dispose this connection during decoding, so disposed() is asked before
    // the socket is touched again. If decoding fails, the connection is ended here, and closed()
    // is called directly so that onClose() runs.
    if (code_->decode() || disposed()) return;
    socket_->close();
    closed();
}

void BaseSocket::closed() {
    platform::logWarn(server_ + ": the connection was closed" +
                      (heard_ ? ""
                              : " before any answer; check-multiplier, check-addend or "
                                "check-modulus may differ"));
    onClose();
}

void BaseSocket::dispose(bool flag) {
    // A second call does nothing, so the decoder and the socket are disposed once.
    if (disposed()) return;
    Connection::dispose(flag);
    code_->dispose();
    socket_->dispose();
}

static void receiveMsg(std::span<const uint8_t> frame) {
    ReceiveActionManger::getInstance().receiveMsg(frame);
}

AccSocket::AccSocket() : BaseSocket(receiveMsg, "account server") {}

void AccSocket::onConnect() {
    AccLoginVo vo;
    vo.userName = GameConfig::userName;
    vo.passWord = GameConfig::passWord;
    vo.gameSocketLine = GameConfig::gameSocketLine;
    send(vo);
}

void AccSocket::ioError() {
    raise(UiEvent::RECONECTION);
}

GameSocket::GameSocket(uint32_t idAccount, uint32_t ticket)
    : BaseSocket(receiveMsg, "game server"), idAccount_(idAccount), ticket_(ticket) {}

void GameSocket::onConnect() {
    send(ServerGameLoginVo(idAccount_, ticket_, GameConfig::gameSocketLine));
}

void GameSocket::onClose() {
    showHint("游戏服务器连接断开");
    getBack();
}

// Kept apart from onClose() so that a derived class can choose another way back while the hint
// stays.
void GameSocket::getBack() {
    raise(UiEvent::RECONECTION);
}

// Only shows the hint; the way back starts in onClose().
void GameSocket::ioError() {
    showHint("游戏服连接I/O错误");
}

void GameSocket::securityError() {
    showHint("游戏服连接发生安全错误");
}

PostBarSocket::PostBarSocket(PostBarLoginSendVo login)
    : BaseSocket(
          [](std::span<const uint8_t> frame) { ReceiveActionManger::getInstance().recePostBarMsg(frame); },
          "forum server"),
      login_(std::move(login)) {}

void PostBarSocket::onConnect() {
    send(login_);
}

void PostBarSocket::onClose() {
    leave("帖吧连接断开");
}

void PostBarSocket::ioError() {
    leave("帖吧连接I/O错误");
}

void PostBarSocket::securityError() {
    leave("帖吧连接发生安全错误");
}

// The store is emptied before the event is raised, so its listeners no longer find the old forum
// data.
void PostBarSocket::leave(std::string_view hint) {
    showHint(hint);
    clearPostBarData();
    raise(config::PostBarEventList::POSTBAR_CLOSE);
}

} // namespace net

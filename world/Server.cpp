/*
 * Carries messages between the sockets and the functions that answer them. Bytes that arrive go
 * through onData(), which cuts them into frames, and onFrame(), which checks each frame and builds
 * the request, to handle(), which looks up the answer. Messages to the client leave through
 * Guest::send(). fault() closes the connection of a client whose data is invalid. However a
 * connection ends, leave() takes the guest off the list, and onLeave() runs once for it.
 */
#include "world/Server.h"

#include "net/Frame.h"
#include "net/messages/LoginMessages.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "world/OwnTables.h"

namespace world {

using net::Bytes;
using net::Protocol;
namespace events = platform::events;

// layout() serves both directions: with a Wire on a ByteWriter it writes the fields, with one on
// finished bytes it reads them.
static platform::ByteWriter payloadOf(net::INetMsg& message) {
    platform::ByteWriter payload;
    net::Wire w(payload);
    message.layout(w);
    return payload;
}

// The payload is made before the watcher runs, so what a watcher changes in the message does not
// reach the client.
void Guest::send(uint16_t id, net::INetMsg& message) {
    platform::ByteWriter payload = payloadOf(message);
    if (watcher) watcher(id, message);
    if (!socket_) return;
    if (const auto server = server_.lock(); server && server->changesAnswer) {
        // Reading the payload back gives a second message of the same kind, so the caller's own
        // stays as it is.
        const auto copy = server->table_.findAnswer(id)->make();
        net::Wire w(payload.data());
        copy->layout(w);
        server->changesAnswer(*copy);
        payload = payloadOf(*copy);
    }
    write(net::makeFrame(id, payload.data()));
}

void Guest::write(std::span<const uint8_t> frame) {
    if (!drip_) return socket_->write(frame);
    const bool dropping = !dripping_.empty();
    // Bytes 1 2 3 are stored as 3 2 1, and a later frame 4 5 makes that 5 4 3 2 1, so pop_back()
    // takes them in order. Only the first frame starts letDrop(), which then schedules itself.
    dripping_.insert(dripping_.begin(), frame.rbegin(), frame.rend());
    if (!dropping) letDrop();
}

void Guest::letDrop() {
    socket_->write({&dripping_.back(), 1});
    dripping_.pop_back();
    drip_ = !dripping_.empty();
    if (drip_) platform::clock().soon(this, [this] { letDrop(); });
}

void Guest::kick(int32_t reason) {
    send<net::KickPlayerReceVo>(Protocol::MSG_KICK_PLAYER, [&](auto& vo) { vo.reason = reason; });
}

void Guest::close() {
    if (!socket_) return;
    socket_->close();
    if (const auto server = server_.lock()) server->leave(*this);
}

void Guest::breakOff() {
    write(Bytes{8, 0, 199, 11, 1});
    close();
}

void Guest::sendBadLength() {
    write(Bytes{3, 0, 1, 2, 3, 4});
}

void Guest::sendBrokenBody() {
    platform::ByteWriter frame;
    frame.u16(8);
    frame.u16(Protocol::PLAYER_INFO); // travels packed
    frame.u32(0xbadbad);
    write(frame.data());
}

bool Server::listen(uint16_t port, const std::string& address) {
    address_ = address;
    server_->on(events::CONNECT, this, &Server::onGuest);
    if (!server_->listen(port, address)) return false;
    port_ = server_->port();
    return true;
}

void Server::shut() {
    server_->close();
    // Each close() erases its guest from guests_, so the loop needs a copy.
    for (const auto& guest : std::vector(guests_)) guest->close();
}

void Server::open() {
    server_->listen(port_, address_);
}

void Server::onGuest(platform::AcceptEvent& event) {
    const auto guest = platform::make<Guest>(event.socket, this);
    guests_.push_back(guest);
    Guest* const g = guest.get(); // lives as long as the socket that calls
    event.socket->on(events::SOCKET_DATA, this, [this, g](platform::Event&) { onData(*g); });
    event.socket->on(events::CLOSE, this, [this, g](platform::Event&) { leave(*g); });
}

void Server::leave(Guest& guest) {
    const OwnTables tables;
    // The list may hold the last Ref, and onLeave() still needs the guest. A second call erases
    // nothing and so does not run onLeave() again.
    const Ref<Guest> keep(&guest);
    if (std::erase(guests_, keep)) onLeave(guest);
}

void Server::onData(Guest& guest) {
    const Ref<Guest> keep(&guest);
    try {
        // Several frames may have arrived together. An incomplete one stays in the socket until
        // more data comes.
        while (guest.connected()) {
            const auto stream = guest.socket_->received();
            const Bytes frame(stream.begin(), stream.begin() + std::ptrdiff_t(net::nextFrame(stream)));
            if (frame.empty()) return;
            guest.socket_->take(frame.size());
            onFrame(guest, frame);
        }
    } catch (const platform::DataError& error) {
        fault(guest, error.what());
    }
}

void Server::onFrame(Guest& guest, std::span<const uint8_t> bytes) {
    net::Frame frame(bytes);
    const uint16_t id = frame.id();
    const std::string name = "message " + std::to_string(id) + ": ";
    const auto* const kind = table_.findRequest(id);
    if (!kind) return fault(guest, name + "no such request");
    const auto [number, check] = frame.takeTail();
    // Numbers must rise but may skip: after 7, another 7 is refused and 9 passes.
    if (guest.lastNumber_ && number <= *guest.lastNumber_) return fault(guest, name + "number does not rise");
    const bool isFirst = !guest.lastNumber_;
    guest.lastNumber_ = number;
    if (check != net::checkValue(id, number)) return fault(guest, name + "wrong check value");
    if (!guest.welcome_ && std::find(opening_.begin(), opening_.end(), id) == opening_.end()) {
        if (isFirst) fault(guest, name + "before the login");
        // A client that reconnects takes taps while its login is under way. What they ask for is dropped.
        return;
    }
    const std::shared_ptr<net::SendVo> request = kind->make();
    net::Wire w(frame.payload());
    request->layout(w);
    if (w.left()) return fault(guest, name + "too long");
    if (changesRequest) changesRequest(*request);

    if (heard) heard(id, number);
    if (spoils && spoils(guest, id)) return;
    if (intercepts && intercepts(guest, request)) return;
    handle(guest, *request);
}

// A request without an answer is only reported; the client stays connected.
void Server::handle(Guest& guest, const net::SendVo& request) {
    const OwnTables tables;
    const RequestKey key = answers.keyOf(request);
    const Answers::Answer* const answer = answers.find(key);
    if (!answer) return complain("the local servers have no answer to " + key.text());
    (*answer)(guest, request);
}

void Server::complain(const std::string& what) {
    if (complains) return complains(what);
    platform::logWarn(what);
}

// The reason is kept before the close, so that onLeave() can already find it.
void Server::fault(Guest& guest, const std::string& what) {
    faults_.push_back(what);
    complain("thrown out: " + what);
    guest.close();
}

} // namespace world

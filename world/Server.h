// What the local servers have in common: they take clients in, test every frame as strictly as a real server,
// and hand each request to the function that answers it. They run on the frames of the program they are part
// of.
//
//     server->answer<MsgLoginActionVo>(Protocol::MSG_LOGIN_ACTION, [](Guest& guest, auto& asked) { ... });
#pragma once

#include "net/MessageTable.h"
#include "platform/net/ServerSocket.h"

namespace world {

using platform::Ref;

class Server;

// One client, as a server sees it.
class Guest : public platform::Object {
public:
    Guest(Ref<platform::Socket> socket, Server* server) : socket_(std::move(socket)), server_(server) {}

    // Makes a message, lets the function fill it in, and sends it.
    template <class Vo, class Fill>
    void send(uint16_t id, Fill fill) {
        const auto message = platform::make<Vo>();
        fill(*message);
        send(id, *message);
    }
    void send(uint16_t id, net::INetMsg& message);
    void kick(int32_t reason);

    // Troubles of a line, for tests.
    void close();
    void dripNext() { drip_ = true; } // the next frame arrives one byte a frame of the program
    void breakOff();                  // ends in the middle of a frame
    void sendBadLength();
    void sendBrokenBody();

    bool connected() const { return socket_->connected(); }

private:
    friend class Server;
    void write(std::span<const uint8_t> frame);
    void letDrop();

    Ref<platform::Socket> socket_;
    platform::Weak<Server> server_;
    bool welcome_ = false; // has said who it is
    std::optional<uint32_t> lastNumber_;
    bool drip_ = false;
    std::vector<uint8_t> dripping_; // what still has to follow, last byte first
};

class Server : public platform::Object {
public:
    // Its messages, and those of them that may come before a client is welcome.
    Server(const net::MessageTable& table, std::vector<uint16_t> opening)
        : table_(table), opening_(std::move(opening)) {}

    // Port 0 takes one that is free.
    bool listen(uint16_t port = 0, const std::string& address = "127.0.0.1");
    uint16_t port() const { return port_; }
    const std::string& address() const { return address_; }

    // The latest answer to an id holds. Requests without one are taken and forgotten.
    template <class Vo, class Answer>
    void answer(uint16_t id, Answer answer) {
        answers_[id] = [answer = std::move(answer)](Guest& guest, const net::SendVo& request) {
            answer(guest, dynamic_cast<const Vo&>(request));
        };
    }
    template <class Owner, class Vo>
    void answer(uint16_t id, Owner* owner, void (Owner::*method)(Guest&, const Vo&)) {
        answer<Vo>(id,
                   [owner, method](Guest& guest, const Vo& request) { (owner->*method)(guest, request); });
    }
    // Told of every good request before it is answered.
    std::function<void(uint16_t id, uint32_t number)> heard;

    // Troubles, for tests. A request for which `spoils` gives true gets no answer.
    std::function<bool(Guest& guest, uint16_t id)> spoils;
    void shut(); // throws everybody out, and lets nobody in until it opens again at its port
    void open();

    // A client that does something that no client may do is thrown out, and its fault is kept here.
    void fault(Guest& guest, const std::string& what);
    const std::vector<std::string>& faults() const { return faults_; }

    // All clients that are connected now.
    const std::vector<Ref<Guest>>& guests() const { return guests_; }

protected:
    void welcome(Guest& guest) { guest.welcome_ = true; }
    // The client is gone, however that came.
    virtual void onLeave(Guest& /*guest*/) {}

private:
    friend class Guest;
    void onGuest(platform::AcceptEvent& event);
    void onData(Guest& guest);
    void onFrame(Guest& guest, std::span<const uint8_t> frame);
    void leave(Guest& guest);

    const net::MessageTable& table_;
    std::vector<uint16_t> opening_;
    std::string address_;
    uint16_t port_ = 0;
    Ref<platform::ServerSocket> server_ = platform::make<platform::ServerSocket>();
    std::vector<Ref<Guest>> guests_;
    std::map<uint16_t, std::function<void(Guest&, const net::SendVo&)>> answers_;
    std::vector<std::string> faults_;
};

} // namespace world

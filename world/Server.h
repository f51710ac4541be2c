// What the local servers have in common: they accept connections, check every frame as strictly as a real
// server, and pass each request to the function that answers it. They run on the frames of the program that
// they are part of.
#pragma once

#include "net/MessageTable.h"
#include "platform/net/ServerSocket.h"
#include "world/Answers.h"

namespace world {

using platform::Ref;

class Server;

// One client's connection, as a server sees it.
class Guest : public platform::Object {
public:
    Guest(Ref<platform::Socket> socket, Server* server) : socket_(std::move(socket)), server_(server) {}
    // A connection without a client, for a player who only seems to be online.
    Guest() = default;

    // Creates a message, lets `fill` set its fields, and sends it.
    template <class Vo, class Fill>
    void send(uint16_t id, Fill fill) {
        const auto message = platform::make<Vo>();
        fill(*message);
        send(id, *message);
    }
    void send(uint16_t id, net::INetMsg& message);
    void kick(int32_t reason);
    // Called with every message that is sent.
    std::function<void(uint16_t id, net::INetMsg& message)> watcher;

    // Connection faults, for tests.
    void close();
    void dripNext() { drip_ = true; } // the next frame arrives at one byte per frame of the program
    void breakOff();                  // ends in the middle of a frame
    void sendBadLength();
    void sendBrokenBody();

    bool hasClient() const { return socket_ != nullptr; }
    bool connected() const { return !socket_ || socket_->connected(); }

private:
    friend class Server;
    void write(std::span<const uint8_t> frame);
    void letDrop();

    Ref<platform::Socket> socket_;
    platform::Weak<Server> server_;
    bool welcome_ = false; // has logged in
    std::optional<uint32_t> lastNumber_;
    bool drip_ = false;
    std::vector<uint8_t> dripping_; // what still has to follow, last byte first
};

class Server : public platform::Object {
public:
    // `opening` lists the requests that may come before a client has logged in.
    Server(const net::MessageTable& table, std::vector<uint16_t> opening)
        : table_(table), opening_(std::move(opening)) {}

    // Port 0 takes one that is free.
    bool listen(uint16_t port = 0, const std::string& address = "127.0.0.1");
    uint16_t port() const { return port_; }
    const std::string& address() const { return address_; }

    // answer(Guest&, const Vo&) gets all requests with the id. Features use World's functions instead.
    template <class Vo, class Answer>
    void answer(uint16_t id, Answer answer) {
        answers.add<Vo>({id}, [answer = std::move(answer)](Guest& guest, const net::SendVo& request) {
            answer(guest, dynamic_cast<const Vo&>(request));
        });
    }
    template <class Owner, class Vo>
    void answer(uint16_t id, Owner* owner, void (Owner::*method)(Guest&, const Vo&)) {
        answer<Vo>(id,
                   [owner, method](Guest& guest, const Vo& request) { (owner->*method)(guest, request); });
    }
    Answers answers;
    // Answers a request as if it had just come from this client.
    void handle(Guest& guest, const net::SendVo& request);

    // Called with every valid request before it is answered.
    std::function<void(uint16_t id, uint32_t number)> heard;
    // A request for which one of these returns true gets no answer; `intercepts` may keep it for handle().
    std::function<bool(Guest& guest, uint16_t id)> spoils;
    std::function<bool(Guest& guest, std::shared_ptr<net::SendVo> request)> intercepts;
    // Each answer is changed before it is sent, in a copy, and each request before it is looked at.
    std::function<void(net::INetMsg&message)> changesAnswer, changesRequest;
    // Called with every fault and every request without an answer, in place of a warning in the log.
    std::function<void(const std::string& what)> complains;

    void shut(); // closes all connections and accepts none until open()
    void open();

    // Disconnects a client that did what no client may do, and keeps the reason in faults().
    void fault(Guest& guest, const std::string& what);
    const std::vector<std::string>& faults() const { return faults_; }

    // All clients that are connected now.
    const std::vector<Ref<Guest>>& guests() const { return guests_; }

protected:
    void welcome(Guest& guest) { guest.welcome_ = true; }
    // Called when a connection has ended, for whatever reason.
    virtual void onLeave(Guest& /*guest*/) {}

private:
    friend class Guest;
    void onGuest(platform::AcceptEvent& event);
    void onData(Guest& guest);
    void onFrame(Guest& guest, std::span<const uint8_t> frame);
    void leave(Guest& guest);
    void complain(const std::string& what);

    const net::MessageTable& table_;
    std::vector<uint16_t> opening_;
    std::string address_;
    uint16_t port_ = 0;
    Ref<platform::ServerSocket> server_ = platform::make<platform::ServerSocket>();
    std::vector<Ref<Guest>> guests_;
    std::vector<std::string> faults_;
};

} // namespace world

#include "platform/net/Socket.h"

#include "platform/core/Log.h"
#include "platform/net/NetworkLoop.h"
#include "platform/net/ServerSocket.h"

#include <asio/connect.hpp>
#include <asio/ip/tcp.hpp>
#include <asio/write.hpp>

#include <netinet/tcp.h>

namespace platform {

using asio::ip::tcp;

struct Socket::Line : std::enable_shared_from_this<Line> {
    explicit Line(Socket* owner) : owner(owner), resolver(networkLoop()), wire(networkLoop()) {}

    void stand() {
        std::error_code ignored;
        connected = true;
        wire.non_blocking(true, ignored);
        wire.set_option(tcp::no_delay(true), ignored);
        wire.set_option(tcp::socket::keep_alive(true), ignored);
        // A line may die without a word, as when a phone changes its network. The system would notice it only
        // after a quarter of an hour.
        const auto set = [this](int option, int value) {
            setsockopt(wire.native_handle(), IPPROTO_TCP, option, &value, sizeof value);
        };
#ifdef __APPLE__
        set(TCP_KEEPALIVE, 10);
        set(TCP_KEEPINTVL, 5);
        set(TCP_KEEPCNT, 4); // probes, the others are seconds
        set(TCP_RXT_CONNDROPTIME, 30);
#else
        set(TCP_KEEPIDLE, 10);
        set(TCP_KEEPINTVL, 5);
        set(TCP_USER_TIMEOUT, 30'000); // milliseconds, the others are seconds
#endif
    }

    // False when the event's listeners have let the line go.
    bool tell(Event& event) {
        if (const Ref<Socket> keep = Weak<Socket>(owner).lock()) keep->dispatch(event);
        return owner && !owner->disposed();
    }

    void failed(const std::error_code& error) {
        if (!owner) return;
        end();
        const bool forbidden = error == std::errc::permission_denied ||
                               error == std::errc::operation_not_permitted ||
                               error == std::errc::invalid_argument;
        const std::string text = error.message();
        ErrorEvent event(forbidden ? events::SECURITY_ERROR : events::IO_ERROR, text);
        tell(event);
    }

    void end() {
        std::error_code ignored;
        connected = false;
        resolver.cancel();
        wire.close(ignored);
    }

    void waitForData() {
        wire.async_wait(tcp::socket::wait_read, [self = shared_from_this()](std::error_code error) {
            if (self->owner && self->connected) self->read(error);
        });
    }

    void read(std::error_code error) {
        static std::array<uint8_t, 65536> chunk; // all of this runs on one thread
        const size_t count = error ? 0 : wire.read_some(asio::buffer(chunk), error);
        if (error && error != asio::error::would_block) {
            end();
            Event event(events::CLOSE);
            tell(event);
            return;
        }
        if (count) {
            incoming.erase(incoming.begin(), incoming.begin() + static_cast<ptrdiff_t>(taken));
            taken = 0;
            incoming.insert(incoming.end(), chunk.begin(), chunk.begin() + count);
            Event event(events::SOCKET_DATA);
            if (!tell(event) || !connected) return;
        }
        waitForData();
    }

    // A line that broke is noticed by the reading side, once it has read what still came.
    void write(std::span<const uint8_t> data) {
        if (sending.empty()) {
            std::error_code error;
            data = data.subspan(wire.write_some(asio::buffer(data.data(), data.size()), error));
            if (error && error != asio::error::would_block) return;
        }
        if (data.empty()) return;
        waiting.insert(waiting.end(), data.begin(), data.end());
        if (sending.empty()) sendWaiting();
    }

    void sendWaiting() {
        sending = std::exchange(waiting, {});
        if (sending.empty()) return;
        asio::async_write(wire, asio::buffer(sending),
                          [self = shared_from_this()](std::error_code error, size_t) {
                              self->sending.clear();
                              if (!error && self->connected) self->sendWaiting();
                          });
    }

    Socket* owner; // null once it has let go
    tcp::resolver resolver;
    tcp::socket wire;
    bool connected = false;
    std::vector<uint8_t> incoming;
    size_t taken = 0; // of the incoming bytes
    std::vector<uint8_t> sending, waiting;
};

Socket::Socket() : line_(std::make_shared<Line>(this)) {}

Socket::~Socket() {
    close();
}

void Socket::connect(const std::string& host, uint32_t port) {
    const auto line = line_;
    if (port > 65535) {
        asio::post(networkLoop(),
                   [line] { line->failed(std::make_error_code(std::errc::invalid_argument)); });
        return;
    }
    const auto reach = [line](std::error_code error, const tcp::resolver::results_type& found) {
        if (error) return line->failed(error);
        if (!line->owner) return;
        asio::async_connect(line->wire, found, [line](std::error_code error, const tcp::endpoint&) {
            if (error) return line->failed(error);
            if (!line->owner) return;
            line->stand();
            Event event(events::CONNECT);
            if (line->tell(event) && line->connected) line->waitForData();
        });
    };
    const std::string service = std::to_string(port);
    std::error_code isName;
    const auto address = asio::ip::make_address(host, isName);
#ifdef __APPLE__
    constexpr bool translates = true; // a lookup finds a way to the address where there is no IPv4
#else
    constexpr bool translates = false;
#endif
    if (isName || translates) return line->resolver.async_resolve(host, service, reach);
    // Nobody has to be asked for it, which would take another thread.
    const tcp::endpoint place(address, static_cast<uint16_t>(port));
    asio::post(networkLoop(), [=] { reach({}, tcp::resolver::results_type::create(place, host, service)); });
}

bool Socket::connected() const {
    return line_->connected;
}

void Socket::write(std::span<const uint8_t> data) {
    if (line_->connected) line_->write(data);
}

std::span<const uint8_t> Socket::received() const {
    return std::span<const uint8_t>(line_->incoming).subspan(line_->taken);
}

void Socket::take(size_t count) {
    line_->taken += std::min(count, line_->incoming.size() - line_->taken);
}

void Socket::close() {
    line_->owner = nullptr;
    line_->end();
}

void Socket::dispose(bool flag) {
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    close();
}

struct ServerSocket::Gate : std::enable_shared_from_this<Gate> {
    explicit Gate(ServerSocket* owner) : owner(owner), acceptor(networkLoop()) {}

    void waitForGuest() {
        acceptor.async_accept([self = shared_from_this()](std::error_code error, tcp::socket guest) {
            const Ref<ServerSocket> keep = Weak<ServerSocket>(self->owner).lock();
            if (!keep || error == asio::error::operation_aborted) return;
            if (!error) {
                auto socket = make<Socket>();
                socket->line_->wire = std::move(guest);
                socket->line_->stand();
                AcceptEvent event(socket);
                keep->dispatch(event);
                if (socket->connected()) socket->line_->waitForData();
            }
            if (self->acceptor.is_open()) self->waitForGuest();
        });
    }

    ServerSocket* owner;
    tcp::acceptor acceptor;
};

ServerSocket::ServerSocket() : gate_(std::make_shared<Gate>(this)) {}

ServerSocket::~ServerSocket() {
    gate_->owner = nullptr;
    close();
}

bool ServerSocket::listen(uint16_t port, const std::string& address) {
    close();
    std::error_code error;
    const auto ip = asio::ip::make_address(address, error);
    if (!error) gate_->acceptor.open(ip.is_v6() ? tcp::v6() : tcp::v4(), error);
    if (!error) gate_->acceptor.set_option(tcp::acceptor::reuse_address(true), error);
    if (!error) gate_->acceptor.bind({ip, port}, error);
    if (!error) gate_->acceptor.listen(tcp::acceptor::max_listen_connections, error);
    if (error) {
        // Only the caller knows whether this is an error: a second client finds the ports taken by the first.
        logInfo("port " + std::to_string(port) + " of " + address + " is not available: " + error.message());
        close();
        return false;
    }
    gate_->waitForGuest();
    return true;
}

uint16_t ServerSocket::port() const {
    std::error_code error;
    const auto place = gate_->acceptor.local_endpoint(error);
    return error ? 0 : place.port();
}

void ServerSocket::close() {
    std::error_code ignored;
    gate_->acceptor.close(ignored);
}

void ServerSocket::dispose(bool flag) {
    if (disposed()) return;
    EventDispatcher::dispose(flag);
    close();
}

} // namespace platform

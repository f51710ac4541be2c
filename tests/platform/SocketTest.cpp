#include "Frames.h"
#include "platform/net/ServerSocket.h"

#include <gtest/gtest.h>

using namespace platform;

namespace {

std::span<const uint8_t> bytesOf(std::string_view text) {
    return {reinterpret_cast<const uint8_t*>(text.data()), text.size()};
}

std::string takeAll(Socket& socket) {
    const auto data = socket.received();
    std::string text(data.begin(), data.end());
    socket.take(text.size());
    return text;
}

struct SocketTest : testing::Test {
    Ref<ServerSocket> server = make<ServerSocket>();
    Ref<Socket> client = make<Socket>();
    Ref<Socket> guest; // the server's end
    std::string told;  // the client's events in order

    SocketTest() {
        server->on(events::CONNECT, nullptr,
                   [this](Event& e) { guest = dynamic_cast<AcceptEvent&>(e).socket; });
        for (auto type :
             {events::CONNECT, events::SOCKET_DATA, events::CLOSE, events::IO_ERROR, events::SECURITY_ERROR})
            client->on(type, nullptr, [this](Event& e) { told += std::string(e.type) + " "; });
    }
    void meet() {
        ASSERT_TRUE(server->listen());
        client->connect("127.0.0.1", server->port());
        EXPECT_EQ(told, "");
        ASSERT_TRUE(framesUntil([&] { return guest && client->connected(); }));
    }
};

TEST_F(SocketTest, TalksAndHearsTheOtherSideLeave) {
    client->write(bytesOf("too early"));
    meet();
    client->write(bytesOf("hello"));
    ASSERT_TRUE(framesUntil([&] { return guest->received().size() == 5; }));
    EXPECT_EQ(takeAll(*guest), "hello");

    // More than the system takes at once arrives whole, and what was sent before the end comes before the
    // end.
    const std::string much(20'000'000, 'x');
    guest->write(bytesOf(much));
    guest->write(bytesOf("!"));
    ASSERT_TRUE(framesUntil([&] { return client->received().size() == much.size() + 1; }));
    EXPECT_EQ(takeAll(*client), much + "!");
    told.clear();
    guest->write(bytesOf("bye"));
    guest->close();
    client->write(bytesOf("into the void"));
    EXPECT_EQ(told, "");
    ASSERT_TRUE(framesUntil([&] { return told.ends_with("close "); }));
    EXPECT_EQ(told, "socketData close ");
    EXPECT_FALSE(client->connected());
    EXPECT_EQ(takeAll(*client), "bye");
}

TEST_F(SocketTest, TellsAFailedAttemptFromAForbiddenOne) {
    ASSERT_TRUE(server->listen());
    const uint16_t port = server->port();
    server->close();
    client->connect("127.0.0.1", port);
    ASSERT_TRUE(framesUntil([&] { return !told.empty(); }));
    EXPECT_EQ(told, "ioError ");
    told.clear();
    client = make<Socket>();
    client->on(events::SECURITY_ERROR, nullptr, [this](Event& e) { told += e.type; });
    client->connect("127.0.0.1", 65536);
    EXPECT_EQ(told, "");
    frames(1);
    EXPECT_EQ(told, "securityError");
}

TEST_F(SocketTest, NothingFollowsItsEnd) {
    meet();
    told.clear();
    guest->write(bytesOf("one"));
    guest->write(bytesOf("two"));
    client->on(events::SOCKET_DATA, nullptr, [this](Event&) { client = nullptr; });
    ASSERT_TRUE(framesUntil([&] { return !client; }));
    ASSERT_TRUE(framesUntil([&] { return !guest->connected(); })); // it really hung up
    EXPECT_EQ(told, "socketData ");

    auto second = make<Socket>();
    second->on(events::CONNECT, nullptr, [this](Event&) { told += "late"; });
    second->connect("127.0.0.1", server->port());
    second->dispose();
    frames(20);
    EXPECT_EQ(told, "socketData ");
}

} // namespace

/*
 * Runs the client's connections against a real server socket on this machine and checks what the
 * player is told when they open, break or are disposed of. The fixture gathers hints and events in
 * one string, told, so a comparison covers their wording, their number and their order. Nothing
 * happens until frames run, so each step waits with framesUntil for its effect before the next one
 * starts. The last test does the same for HTTP posts, with a small server that records the body.
 */
#include "net/Connections.h"

#include "config/events/PostBarEventList.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "net/Frame.h"
#include "net/Hint.h"
#include "net/HttpRequest.h"
#include "net/MessageTable.h"
#include "platform/Frames.h"
#include "platform/net/HttpServer.h"
#include "support/ExpectedError.h"

#include <gtest/gtest.h>

namespace net {
namespace {

using platform::make;
using platform::Ref;

struct ConnectionEar : framework::Observer {
    // Keeps a reference to the fixture's string, which must outlive this observer; the fixture
    // deletes the application before its members go.
    explicit ConnectionEar(std::string& told) : Observer("ear"), told(told) {}
    std::string& told;
    framework::EventList localEvents() override {
        return {handles(config::UiEvent::RECONECTION, &ConnectionEar::onReconnection),
                handles(config::PostBarEventList::POSTBAR_CLOSE, &ConnectionEar::onForumClose)};
    }
    void onReconnection() { told += "reconection"; }
    void onForumClose() { told += "postbar_close"; }
};

struct ConnectionsTest : testing::Test {
    Ref<platform::ServerSocket> server = make<platform::ServerSocket>();
    Ref<platform::Socket> guest;
    std::string told;

    ConnectionsTest() {
        // The application must exist before a connection can raise an event, since the observer
        // hears events through it.
        config::Common::app = framework::Application::createApplication("test");
        config::Common::app->addObserver(make<ConnectionEar>(told));
        showHint = {nullptr, [this](std::string_view text) { told += std::string(text) + ","; }};
        // Keeps the server's end of the connection, through which a test plays the server: it
        // reads what the client sent, writes bytes or closes.
        server->on(platform::events::CONNECT, nullptr,
                   [this](platform::Event& e) { guest = dynamic_cast<platform::AcceptEvent&>(e).socket; });
        EXPECT_TRUE(server->listen());
    }
    ~ConnectionsTest() override {
        config::Common::app = nullptr;
        framework::Application::deleteApplication("test");
        // The hook holds this fixture, so it must not stay set after it.
        showHint = nullptr;
        CommonNet::ACC_SOCKET = CommonNet::GAME_SOCKET = nullptr;
    }
    template <class Kind>
    Ref<Kind> open(Ref<Kind> socket) {
        CommonNet::GAME_SOCKET = socket;
        socket->connect("127.0.0.1", server->port());
        // Both ends must be ready: the client may be connected before the server has handed over
        // the accepted socket.
        EXPECT_TRUE(framesUntil([&] { return guest && socket->connected(); }));
        return socket;
    }
    bool tells(std::string_view what) {
        // The wait ends as soon as something was told, so a hint and its event must both be there
        // by then. The comparison is exact, and a second hint would fail it.
        return framesUntil([&] { return !told.empty(); }) && told == what;
    }
};

TEST_F(ConnectionsTest, TheGameServerGetsItsLoginAndIsMissedWhenItCloses) {
    const auto socket = open(make<GameSocket>(7, 8));
    // The login goes out without being asked for, as one complete frame of 344 bytes.
    ASSERT_TRUE(framesUntil([&] { return nextFrame(guest->received()) == 344; }));
    guest->close();
    EXPECT_TRUE(tells("游戏服务器连接断开,reconection"));
}

TEST_F(ConnectionsTest, ABrokenStreamCountsAsClosed) {
    const support::ExpectedError error("frame too short");
    const auto socket = open(make<GameSocket>(7, 8));
    // These six bytes are refused as too short a frame. The client must then close from its own
    // side, because the guest stays open.
    guest->write(Bytes{3, 0, 0, 0, 0, 0});
    EXPECT_TRUE(tells("游戏服务器连接断开,reconection"));
    EXPECT_FALSE(socket->connected());
}

TEST_F(ConnectionsTest, OnlyAnAccountServerOutOfReachIsTriedAgain) {
    // The port is read while the server still has it; once the server is closed, nobody listens
    // there.
    const uint16_t nobody = server->port();
    server->close();
    make<GameSocket>(7, 8)->connect("127.0.0.1", nobody); // gone at once, and silent
    auto game = make<GameSocket>(7, 8);
    game->connect("127.0.0.1", nobody);
    // The game connection gives a hint but no event. One hint is expected although two sockets
    // tried, so the one that was dropped at once has said nothing.
    EXPECT_TRUE(tells("游戏服连接I/O错误,"));
    told.clear();
    auto account = make<AccSocket>();
    account->connect("127.0.0.1", nobody);
    // The account connection does the reverse: no hint, just the event that starts another try.
    EXPECT_TRUE(tells("reconection"));
}

TEST_F(ConnectionsTest, ADisposedConnectionIsClosedAndSilent) {
    auto socket = open(make<GameSocket>(7, 8));
    // This frame is on its way when the socket is disposed of, so neither its arrival nor the
    // closing may be told.
    guest->write(makeFrame(1, {}));
    socket->dispose();
    ASSERT_TRUE(framesUntil([&] { return !guest->connected(); }));
    EXPECT_EQ(told, "");
}

TEST_F(ConnectionsTest, TheForumIsLeftHoweverItsConnectionEnds) {
    clearPostBarData = {nullptr, [&] { told += "cleared,"; }};
    PostBarLoginSendVo login;
    login.id = 7;
    login.key = "k";
    const auto socket = make<PostBarSocket>(login);
    // The fixture does not reset this pointer, so the test does it at its end. That is also why
    // open, which sets the game's pointer, is not used.
    CommonNet::POSTBAR_SOCKET = socket;
    socket->connect("127.0.0.1", server->port());
    ASSERT_TRUE(framesUntil([&] { return guest && nextFrame(guest->received()) != 0; }));
    Frame frame(guest->received());
    EXPECT_EQ(frame.id(), PostBarProtocol::MSG_LOGIN);
    // The tail has not been taken off here, so the payload still includes it.
    EXPECT_EQ(frame.payload().size(), 224u + 8);
    guest->close();
    // The order matters: first the hint, then the forum's data is cleared, and last the event
    // tells that it was left.
    EXPECT_TRUE(tells("帖吧连接断开,cleared,postbar_close"));
    clearPostBarData = nullptr;
    CommonNet::POSTBAR_SOCKET = nullptr;
}

struct Service : HttpRequest {
    using HttpRequest::HttpRequest;
    std::string told;
    void onData(std::string_view text) override { told += text; }
    void onLoadError(std::string_view problem) override { told += problem; }
    void httpStatusHandler(int status) override { told += std::to_string(status) + " "; }
};

TEST(HttpRequestTest, EachPostCarriesItsOwnFieldsOnly) {
    std::string posted;
    // Declared before the server, whose handler refers to it and to posted, so both outlive the
    // server.
    std::optional<platform::HttpAnswer> answer = platform::HttpAnswer{"<status>1</status>"};
    auto server = make<platform::HttpServer>([&](const platform::HttpQuery& query) {
        posted = query.body;
        return answer;
    });
    ASSERT_TRUE(server->listen());
    auto service = make<Service>(server->url() + "/common");
    const auto send = [&](platform::HttpFields fields) {
        service->told.clear();
        service->send(std::move(fields));
        // The status arrives first and takes four characters, as in "200 ", so more than four
        // means that the text or the problem has come too.
        EXPECT_TRUE(framesUntil([&] { return service->told.size() > 4; }));
        return service->told;
    };
    EXPECT_EQ(send({{"type", "3"}, {"newpwd", "secret"}}), "200 <status>1</status>");
    send({{"type", "26"}});
    // The password of the first post must not turn up again in the second.
    EXPECT_EQ(posted, "type=26");
    answer->status = 500;
    // The server still sends its text, but with status 500 the service gets a problem in its
    // place.
    EXPECT_EQ(send({{"type", "26"}}), "500 status 500");
}

} // namespace
} // namespace net

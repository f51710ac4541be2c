#include "net/SocketCode.h"

#include "net/Frame.h"
#include "net/Protocol.h"
#include "platform/Frames.h"
#include "platform/net/ServerSocket.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

namespace net {
namespace {

using platform::Ref;
using testing::ElementsAre;

struct SocketCodeTest : testing::Test {
    Ref<platform::ServerSocket> server = platform::make<platform::ServerSocket>();
    Ref<platform::Socket> guest;
    Ref<platform::Socket> socket = platform::make<platform::Socket>();
    Ref<SocketCode> code = platform::make<SocketCode>();
    std::vector<int> ids;
    bool sound = true;

    SocketCodeTest() {
        server->on(platform::events::CONNECT, nullptr,
                   [this](platform::Event& e) { guest = dynamic_cast<platform::AcceptEvent&>(e).socket; });
        socket->on(platform::events::SOCKET_DATA, nullptr,
                   [this](platform::Event&) { sound = code->decode() && sound; });
        code->setSocket(socket);
        hear([] {});
        EXPECT_TRUE(server->listen());
        socket->connect("127.0.0.1", server->port());
        EXPECT_TRUE(framesUntil([&] { return guest && socket->connected(); }));
    }
    void hear(std::function<void()> then) {
        code->setDecodePackageFun([this, then](std::span<const uint8_t> frame) {
            ids.push_back(Frame(frame).id());
            then();
        });
    }
    static Bytes frames(std::initializer_list<uint16_t> ids) {
        Bytes all;
        for (const uint16_t id : ids) {
            const Bytes one = makeFrame(id, Bytes{1, 2, 3});
            all.insert(all.end(), one.begin(), one.end());
        }
        return all;
    }
};

TEST_F(SocketCodeTest, FramesArriveWholeHoweverTheStreamIsCut) {
    guest->write(frames({1, 2, 3}));
    ASSERT_TRUE(framesUntil([&] { return ids.size() == 3; }));
    for (const uint8_t byte : frames({4, 5})) {
        guest->write(Bytes{byte});
        platform::waitForNetwork(10);
        platform::runtime().frame();
    }
    ASSERT_TRUE(framesUntil([&] { return ids.size() == 5; }));
    EXPECT_THAT(ids, ElementsAre(1, 2, 3, 4, 5));
}

TEST_F(SocketCodeTest, AnErrorInOneFrameSparesTheOthers) {
    const support::ExpectedError error("expected by the test");
    hear([&] {
        if (ids.size() == 1) throw std::runtime_error("expected by the test");
    });
    guest->write(frames({1, 2}));
    ASSERT_TRUE(framesUntil([&] { return ids.size() == 2; }));
    EXPECT_TRUE(sound);
}

TEST_F(SocketCodeTest, AHandlerMayEndItsOwnConnection) {
    hear([&] {
        socket->close();
        code->dispose();
        code = nullptr;
        socket = nullptr;
    });
    guest->write(frames({1, 2}));
    ASSERT_TRUE(framesUntil([&] { return !socket; }));
    EXPECT_THAT(ids, ElementsAre(1));
}

TEST_F(SocketCodeTest, ALengthWithoutRoomForAnIdBreaksTheStream) {
    const support::ExpectedError error("frame too short");
    Bytes bytes = frames({1});
    bytes.insert(bytes.end(), {3, 0, 1, 0});
    guest->write(bytes);
    ASSERT_TRUE(framesUntil([&] { return !sound; }));
    EXPECT_THAT(ids, ElementsAre(1));
}

} // namespace
} // namespace net

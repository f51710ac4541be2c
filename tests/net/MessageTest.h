// For the tests of messages: a table of requests and one of answers for each family.
//
//     TEST_F(MessageTest, LoginRequests) {
//         sends([] { return MsgLoginActionVo(4); }, Protocol::MSG_LOGIN_ACTION, "0400 00*18");
//     }
//     TEST_F(MessageTest, LoginAnswers) {
//         brings<KickPlayerReceVo>(Protocol::MSG_KICK_PLAYER, "07000000", UiEvent::KICK_PLAYER_EVENT,
//                                  [](auto& vo) { EXPECT_EQ(vo.reason, 7); });
//     }
//
// Payloads are written as hexadecimal digits, 'texts', 00*18 for a byte that repeats, and @632 for what is
// missing up to that length: there, each 32-bit word holds its own offset.
#pragma once

#include "framework/Application.h"
#include "net/CommonNet.h"
#include "net/Frame.h"
#include "net/MessageTable.h"
#include "net/Protocol.h"
#include "net/ReceiveActionManger.h"
#include "net/SendActionManager.h"

#include <gmock/gmock.h>

namespace net {

Bytes bytesOf(std::string_view text);
std::string hexOf(std::span<const uint8_t> bytes);

// A request with its fields filled in.
template <class Vo, class Fill>
Vo with(Fill fill) {
    Vo vo;
    fill(vo);
    return vo;
}

class MessageTest : public testing::Test {
protected:
    // An event that was raised, with its values.
    struct Raised {
        std::string event;
        std::vector<platform::Value> values;
    };

    MessageTest();
    ~MessageTest() override;

    // From now on, events of these names are kept in `raised`.
    void listen(std::vector<std::string_view> events);
    // What a server sends, as the connection hands it on.
    void arrive(uint16_t id, std::string_view payload, bool forum = false);

    // The request goes out with this payload, and reads back as the same unless servers need not know it all.
    void sends(SendVo&& vo, std::string_view payload, bool readsBack = true);

    // The answer raises one event with the decoded message, or with its record, and writes back as the same
    // payload.
    template <class Vo, class Check>
    void brings(uint16_t id, std::string_view payload, std::string_view event, Check check) {
        SCOPED_TRACE(id);
        listen({event});
        arrive(id, payload, id >= PostBarProtocol::MSG_LOGIN);
        ASSERT_EQ(raised.size(), 1u);
        ASSERT_FALSE(raised[0].values.empty());
        const auto told = raised[0].values[0].object<Told<Vo>>();
        ASSERT_TRUE(told);
        check(*told);

        writesBack(*platform::make<Vo>(), payload);
    }
    template <class Vo>
    platform::Ref<Vo> told(size_t event, size_t value = 0) {
        return value < raised.at(event).values.size() ? raised[event].values[value].object<Vo>() : nullptr;
    }

    std::vector<Raised> raised;
    std::vector<Bytes> sent; // whole frames, whatever the connection

private:
    template <class Vo>
    struct ToldBy {
        using Type = Vo;
    };
    template <class Vo>
    requires requires(Vo vo) { vo.record; }
    struct ToldBy<Vo> {
        using Type = std::remove_reference_t<decltype(*std::declval<Vo>().record)>;
    };
    template <class Vo>
    using Told = typename ToldBy<Vo>::Type;

    static void writesBack(INetMsg& message, std::string_view payload);
};

} // namespace net

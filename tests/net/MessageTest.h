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
// Payloads are written as hexadecimal digits, 'texts' and 00*18 for a byte that repeats.
#pragma once

#include "framework/Application.h"
#include "net/CommonNet.h"
#include "net/Frame.h"
#include "net/MessageTable.h"
#include "net/ReceiveActionManger.h"
#include "net/SendActionManager.h"

#include <gmock/gmock.h>

namespace net {

Bytes bytesOf(std::string_view text);
std::string hexOf(std::span<const uint8_t> bytes);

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

    // The request goes out with this payload, and reads back as the same.
    void sends(SendVo&& vo, std::string_view payload);

    // The answer raises one event with the decoded message, and writes back as the same payload.
    template <class Vo>
    void brings(uint16_t id, std::string_view payload, std::string_view event,
                std::function<void(Vo&)> check) {
        SCOPED_TRACE(id);
        listen({event});
        arrive(id, payload);
        ASSERT_EQ(raised.size(), 1u);
        ASSERT_FALSE(raised[0].values.empty());
        const auto vo = raised[0].values[0].object<Vo>();
        ASSERT_TRUE(vo);
        check(*vo);
        EXPECT_EQ(written(*vo), hexOf(bytesOf(payload)));
    }
    // An answer whose message nobody sees whole: decodes it and writes it back.
    template <class Vo>
    platform::Ref<Vo> reads(std::string_view payload) {
        const Bytes bytes = bytesOf(payload);
        Wire w(bytes);
        auto vo = platform::make<Vo>();
        vo->layout(w);
        EXPECT_EQ(written(*vo), hexOf(bytes));
        return vo;
    }
    static std::string written(INetMsg& message);

    std::vector<Raised> raised;
    std::vector<Bytes> sent; // whole frames, whatever the connection

private:
    platform::Ref<framework::Application> app_;
};

} // namespace net

// Payments from the button to the servers, and what they leave in the log.

#include "GameTest.h"
#include "modules/recharge/RechargeData.h"
#include "platform/core/Log.h"
#include "platform/data/Json.h"
#include "stores/Hero.h"

namespace {

struct TopUpTest : app::GameTest {
    void SetUp() override {
        world.game->addRole("ann", "安");
        ASSERT_TRUE(chooseServer());
        ASSERT_TRUE(inTheWorld());
        modules::recharge::RechargeData::getInstance().currentValue = 50;
    }

    const std::string submitCard =
        "raise show_card_recharge\ntap 2nd cardKind\ntap cardNumber\ntype \" 99887766 \"\n"
        "tap cardPassword\ntype \"secret55\"\ntap submitCard\n";
};

TEST_F(TopUpTest, PaymentsArriveAndLeaveNoSecretInTheLog) {
    const std::string key = std::exchange(config::settings().platformAppKey, "0123abcd0123abcd");
    std::string log;
    const auto sink = platform::setLogSink([&](platform::LogLevel, std::string_view line) { log += line; });
    platform::Value order;
    world.gateway->services["pay"] = [&,
                                      pay = world.gateway->services["pay"]](const platform::List& arguments) {
        order = platform::parseJson(arguments.at(0).text());
        return pay(arguments);
    };

    EXPECT_TRUE(play("raise show_recharge\ntap \"购　买\" in package with \"￥6\"\nwait 1s\n" + submitCard +
                     "expect toast \"充值成功\" within 20s\n"
                     "tap \"充值记录\"\nexpect \"99887766\" in orders"));
    platform::setLogSink(sink);
    config::settings().platformAppKey = key;

    EXPECT_EQ(stores::hero()->vip, 560);
    EXPECT_EQ(order["pa8_cardNo"].text(), "99887766");
    EXPECT_EQ(order["pa9_cardPwd"].text(), "secret55");
    EXPECT_EQ(order["pd_FrpId"].text(), "JUNNET");
    EXPECT_NE(log.find("paid 6"), log.npos);
    for (const char* secret : {"99887766", "secret55", "0123abcd"})
        EXPECT_EQ(log.find(secret), log.npos) << secret;
}

TEST_F(TopUpTest, AnUndecidedOrUnansweredCardGivesTheScreenBack) {
    world.gateway->services["getPayResult"] = [](const platform::List&) { return platform::Value(); };
    EXPECT_TRUE(play(submitCard + "expect toast \"充值数据已经提交。请耐心等候\" within 30s"));
    world.gateway->silent = true;
    EXPECT_TRUE(play(
        "tap submitCard\nexpect toast \"充值消息发送失败\" within 25s\ntap \"充值记录\"\nexpect \"状态\""));
}

} // namespace

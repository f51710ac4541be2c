#include "app/Shown.h"
#include "config/Settings.h"
#include "modules/login/AccountSecurity.h"
#include "modules/login/WQSDKManager.h"
#include "net/Hint.h"
#include "platform/Frames.h"
#include "platform/net/HttpServer.h"

#include <gmock/gmock.h>

namespace modules::login {

using namespace platform;
using testing::ElementsAre;

// A public key of 512 bits.
static const std::string key = "c9b9fa7a3b9a1b5d7d3f5a6c8e0b1d2f4a6c8e0b1d2f4a6c8e0b1d2f4a6c8e0b"
                               "1d2f4a6c8e0b1d2f4a6c8e0b1d2f4a6c8e0b1d2f4a6c8e0b1d2f4a6c8e0b1d2f";

TEST(PartnerAccount, PasswordsLeaveOnlyEncrypted) {
    config::settings().partnerKey = key;
    const std::string once = RSAManager::getRSAPassword("secret");
    EXPECT_EQ(once.size(), 128u);
    EXPECT_NE(once, RSAManager::getRSAPassword("secret"));
    EXPECT_EQ(once, RSAManager::getRSAPassword(once)) << "it is encrypted already";
    const std::string longOne(60, 'x');
    EXPECT_EQ(RSAManager::getRSAPassword(longOne).size(), 256u);
}

TEST(PartnerAccount, EachRequestGetsItsOwnAnswer) {
    std::vector<std::string> forms, told;
    std::vector<std::string> answers = {"<status>1</status><message>好</message>",
                                        "<status>0</status><message>不行</message>", "<broken",
                                        "<status>1</status>"};
    const auto server = make<HttpServer>([&](const HttpQuery& query) {
        forms.push_back(query.body);
        return HttpAnswer{answers[forms.size() - 1]};
    });
    ASSERT_TRUE(server->listen());
    const auto service = make<WQSDKManager>(server->url());
    const auto telling = [&](const std::string& name) {
        return WQResponder{{nullptr,
                            [&, name](const XmlDocument& answer) {
                                told.push_back(name + ": " + answer.root().child_value("message"));
                            }},
                           {nullptr, [&, name](const std::string& problem) {
                                told.push_back(name + " failed: " + problem);
                            }}};
    };
    service->bindHandSet("ann", "secret", "012345", telling("bind"));
    service->getBindKey("ann", "a b", "138", telling("code"));
    service->getProducts(telling("products"));
    service->getPassword("138", telling("password"));
    ASSERT_TRUE(framesUntil([&] { return told.size() == 4; }));
    EXPECT_THAT(told, ElementsAre("bind: 好", "code failed: 不行",
                                  "products failed: 网络连接失败，请检查网络", "password: "));
    EXPECT_THAT(forms[0], testing::HasSubstr("verificationcode=012345"));
    EXPECT_EQ(forms[1], "username=ann&password=a%20b&msisdn=138&type=22&appid=20");
    EXPECT_EQ(forms[3], "msisdn=138&type=26&appid=20") << "nothing of the posts before";
}

// The service keeps the address of its first use, so one test is for all pages.
TEST(PartnerAccount, EachPageAsksForItsOwnDeedAndShowsNoMarkup) {
    std::string status = "1", hint, asked;
    const auto server = make<HttpServer>([&](const HttpQuery& query) {
        asked = query.body;
        return HttpAnswer{"<status>" + status + "</status><message>&lt;b&gt;好</message>"};
    });
    ASSERT_TRUE(server->listen());
    config::settings().partnerUrl = server->url();
    config::settings().partnerKey = key;
    const auto before = std::exchange(net::showHint, {nullptr, [&](std::string_view text) { hint = text; }});

    const std::string a(128, 'a'), b(128, 'b'), c(128, 'c'); // passwords that are encrypted already
    const std::pair<std::string_view, std::vector<std::string>> deeds[] = {
        {AccountSecurityPage::MODI_PASS, {"username=" + a + "&oldpwd=" + b + "&newpwd=" + c + "&type=3&"}},
        {AccountSecurityPage::ACCOUNT_BINDING, {"&type=22&", "&type=23&"}},
        {AccountSecurityPage::BREAK_BINDING, {"&type=24&", "&type=25&"}}};
    for (const auto& [page, requests] : deeds) {
        const auto panel = AccountSecurityPage::open(page);
        for (const std::string& request : requests) {
            char letter = 'a';
            for (auto* const input : app::allIn<widgets::HintInput>(*panel))
                input->setText(std::string(128, letter++));
            app::allIn<widgets::YellowButton>(*panel).back()->dispatch(ui::UiButton::CLICKED);
            EXPECT_TRUE(framesUntil([&] { return asked.find(request) != asked.npos; })) << request;
        }
    }

    EXPECT_TRUE(framesUntil([&] { return hint == "成功解除绑定"; })) << "the last answer";

    const auto panel = AccountSecurityPage::open(AccountSecurityPage::MODI_PASS);
    std::string typed;
    for (auto* const input : app::allIn<widgets::HintInput>(*panel)) input->setText(typed += "a");
    for (const char* answered : {"0", "1"}) {
        status = answered;
        hint.clear();
        app::allIn<widgets::YellowButton>(*panel).at(0)->dispatch(ui::UiButton::CLICKED);
        EXPECT_TRUE(framesUntil([&] { return !hint.empty(); }));
        EXPECT_EQ(hint, "&lt;b&gt;好") << "status " << status;
    }
    net::showHint = before;
}

} // namespace modules::login

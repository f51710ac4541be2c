/*
 * Covers the login rules that need no window: character names, the paged server list, the choice
 * of a server and the answer of the account server. Results land in static data of LoginData and
 * GameConfig, which outlives a test, so the tests set or clear the values they depend on. Refusals
 * are checked through the hint text that the fixture catches.
 */
#include "modules/login/LoginLogic.h"

#include "config/CommonData.h"
#include "config/GameConfig.h"
#include "net/Hint.h"
#include "net/messages/LoginMessages.h"
#include "platform/data/Json.h"

#include <gmock/gmock.h>

namespace modules::login {

using config::GameConfig;
using platform::make;
using testing::ElementsAre;

// Catches the latest hint. The global callback captures the fixture, so it is removed at the end.
struct LoginLogicTest : testing::Test {
    std::string hint;
    LoginLogicTest() {
        net::showHint = {nullptr, [this](std::string_view text) { hint = text; }};
    }
    ~LoginLogicTest() override { net::showHint = {}; }

    // Fills the list with ids 1 to servers, of which only 3 is suggested; 0 empties it.
    static void list(int servers) {
        platform::List entries;
        for (int id = 1; id <= servers; ++id) {
            const auto entry = make<platform::Record>();
            entry->set("id", std::to_string(id)); // numbers may come as texts
            entry->set("is_suggestion", id == 3 ? "Y" : "N");
            entries.emplace_back(entry);
        }
        LoginLogic::setServerList(entries);
    }
};

TEST_F(LoginLogicTest, NamesAreTestedInTheServersMeasure) {
    config::CommonData::nameFilter = {"admin"};
    // An empty expectation means that the name is accepted. AdminX fails because the filter
    // ignores case. Five Chinese characters take 15 bytes in UTF-8 and 10 in GB2312 and pass; four
    // with abc also take 15 bytes but 11 in GB2312, which is too long.
    for (const auto& [name, expected] : {std::pair{"", "角色名不能为空"},
                                         {"a b", "名字不合法"},
                                         {"1a", "名字不合法"},
                                         {"AdminX", "名字不合法"},
                                         {"一二三四五六", "名字不合法"},  // 18 bytes
                                         {"一二三四abc", "角色名字过长"}, // 11 in GB2312
                                         {"一二三四五", ""}}) {
        hint.clear();
        EXPECT_EQ(LoginLogic::createNameLimit(name), *expected == 0) << name;
        EXPECT_EQ(hint, expected) << name;
    }
    config::CommonData::nameFilter.clear();
}

TEST_F(LoginLogicTest, RandomNamesSuitTheSex) {
    const std::string words = GameConfig::configXML()["nameDic"].text("endName2");
    int women = 0;
    for (int i = 0; i < 50; ++i) {
        const std::string name = LoginLogic::getRandomName(1);
        EXPECT_TRUE(LoginLogic::createNameLimit(name)) << name << ": " << hint;
        // A Chinese character takes three bytes in UTF-8, so this looks up the last character
        // among the endings in endName2. The names are random, so the test asks for more than 35
        // of 50 and not for all.
        women += words.find(name.substr(name.size() - 3)) != words.npos;
    }
    EXPECT_GT(women, 35);
}

TEST_F(LoginLogicTest, TheListIsReadInPagesFromTheHighestNumber) {
    list(25);
    list(25);
    EXPECT_THAT(LoginData::suggestionIds, ElementsAre(3)) << "a second list replaces the first";
    // Pages are cut at multiples of ten counted from server 1, so with 25 servers the first page
    // holds only 25 to 21 and the second starts at 20. With 30 the first page is full.
    EXPECT_THAT(*LoginData::getServerListByIndex(1, 10), ElementsAre(25, 24, 23, 22, 21));
    EXPECT_EQ(LoginData::getServerListByIndex(2, 10)[0], 20);
    list(30);
    EXPECT_EQ(LoginData::getServerListByIndex(1, 10).size(), 10);
    list(0);
    EXPECT_EQ(LoginData::getServerListByIndex(1, 10).size(), 0);
    EXPECT_FALSE(LoginLogic::getServer(1));
}

TEST_F(LoginLogicTest, AChosenServerSettlesWhereTheAccountGoes) {
    LoginData::password.clear();
    GameConfig::postBarIp = "old";
    // The ext value is JSON within a JSON text and has to be parsed a second time; its tip and
    // tport become the forum address.
    const auto choose = [](const char* json) {
        LoginLogic::chooseServer(ServerEntry(platform::parseJson(json)), "ann", "secret");
    };
    choose(
        R"({"id":7,"domain":"h","port":"81","voice_switch":129,"ext":"{\"tip\":\"f\",\"tport\":\"82\"}"})");
    EXPECT_EQ(LoginData::serverId, 7u) << "payments go there";
    EXPECT_EQ(GameConfig::accSocketIp + std::to_string(GameConfig::accSocketPort), "h81");
    EXPECT_EQ(GameConfig::postBarIp + std::to_string(GameConfig::postBarPort), "f82");
    // No password was typed, so the one passed in is used; further down, a typed one takes its
    // place.
    EXPECT_EQ(GameConfig::passWord, "secret");
    EXPECT_FALSE(GameConfig::isUnlimited);
    LoginData::password = "typed";
    // 129 is 1 with bit 128 added: with that bit isUnlimited is false, and without it true. The
    // broken ext must leave the forum address from the first choice.
    choose(R"({"id":7,"voice_switch":1,"ext":"{broken"})");
    EXPECT_EQ(GameConfig::postBarIp, "f") << "what cannot be read changes nothing";
    EXPECT_EQ(GameConfig::passWord, "typed");
    EXPECT_TRUE(GameConfig::isUnlimited);
    LoginData::password.clear();
}

TEST_F(LoginLogicTest, OnlyATicketWithAnAddressLetsIn) {
    struct Case {
        uint32_t ticket, index;
        const char* servers;
        bool in;
        const char* hint;
    };
    // The index counts from 0, so 1 picks "2:b:81:3", host b and port 81. This case has to come
    // first, because the refusals check that its address is still there. They are a low ticket, an
    // index past the end, and an entry without an address; only the ticket gives a hint.
    for (const Case& c : {Case{5000, 1, "1:a:80:0;2:b:81:3", true, ""},
                          {21, 0, "1:a:80:0", false, "服务器暴满"},
                          {5000, 2, "1:a:80:0;2:b:81:3", false, ""},
                          {5000, 0, "1", false, ""}}) {
        hint.clear();
        const auto answer = make<net::AccLoginReceiveVo>();
        answer->serverTicket = c.ticket;
        answer->gsIndex = c.index;
        answer->gameListStr = c.servers;
        EXPECT_EQ(LoginLogic::anaysisServerAcc(*answer), c.in) << c.servers;
        EXPECT_EQ(hint, c.hint);
        EXPECT_EQ(GameConfig::gameSocketIP, "b") << "a refusal changes nothing";
    }
    EXPECT_EQ(GameConfig::gameSocketPort, 81);
}

} // namespace modules::login

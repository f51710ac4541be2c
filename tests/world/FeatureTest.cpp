// What the features of the local servers build on: the table of answers, the shared services and the fields
// of messages.

#include "world/Feature.h"

#include "net/messages/ItemMessages.h"
#include "platform/Frames.h"
#include "world/script/MessageFields.h"
#include "world/script/Pattern.h"

#include <gmock/gmock.h>

namespace world {
namespace {

using platform::script::Failure;
using testing::ElementsAre;

// The player is online without a connection: requests go straight into the game server's handle(),
// and a watcher on her guest collects what she is sent.
struct FeatureTest : testing::Test {
    World world;
    // Stands after world, because its initialiser already needs it.
    Player& ann = resident(world, "安", 1);
    std::vector<Transcript> received;
    std::vector<std::string> complaints;

    FeatureTest() {
        world.game->bringOnline(ann);
        ann.guest->watcher = [this](uint16_t id, net::INetMsg& message) {
            received.emplace_back(id, message);
        };
        // Reports of unanswered requests are collected here, so a test can compare their exact
        // text.
        world.game->complains = [this](const std::string& what) { complaints.push_back(what); };
    }
    static Pattern pattern(std::string_view text, Pattern::Direction direction) {
        Line line(text);
        return Pattern(line, direction);
    }
    // The request is built from its text and handled on the spot, so tests look for the answer
    // without running frames.
    void send(std::string_view text) {
        const Pattern wanted = pattern(text, Pattern::request);
        const auto request = wanted.newRequest();
        wanted.fill(*request, world, ann.id());
        world.game->handle(*ann.guest, *request);
    }
    // Searches everything received since the fixture was made, not just the latest message.
    bool got(std::string_view text) {
        const Pattern wanted = pattern(text, Pattern::answer);
        return std::ranges::any_of(received,
                                   [&](const auto& one) { return wanted.matches(one, world, ann.id()); });
    }
};

TEST_F(FeatureTest, ARequestHasOneAnswerAndOneWithoutIsReported) {
    const auto nothing = [](Player&, const auto&) {};
    Params heard;
    world.script(77'001, [&](Player&, const Params& params) { heard = params; });
    world.answer<net::ItemSendVo>(Protocol::OPERATE_ITEMS, 7'001, nothing);
    // A second answer for the same request is refused when it is registered, not when the request
    // comes. This also holds for a whole message, such as OPERATE_ITEMS, that already has answers
    // by action.
    EXPECT_THROW(world.script(77'001, nothing), std::logic_error);
    EXPECT_THROW(world.smallAction(9, nothing), std::logic_error); // all scripts
    EXPECT_THROW(world.answer<net::ItemSendVo>(Protocol::OPERATE_ITEMS, nothing), std::logic_error);
    EXPECT_THROW(world.heroOption("level", nothing), std::logic_error);

    // Script 77001 and action 7001 have answers and cause no report. Their neighbours 77002 and
    // 7002 cause one each.
    for (const char* request : {"script 77001 4 5", "script 77002", "1009 action=7001", "1009 action=7002"})
        send(request);
    EXPECT_THAT(heard, ElementsAre(4, 5));
    EXPECT_THAT(complaints, ElementsAre("the local servers have no answer to script 77002",
                                        "the local servers have no answer to message 1009 action 7002"));

    // A feature's answer goes before the fallback, for its own kind only.
    world.smallAction(33, 77, [](Player& player, const Params&) { setTempData(player, 77, {1}); });
    send("small 33 77");
    send("small 33 78");
    EXPECT_TRUE(got("small 28 hero 77 1"));
    EXPECT_TRUE(got("small 28 hero 78 0"));
}

// Whether their arithmetic overflows shows in a sanitized build.
TEST_F(FeatureTest, AbsurdNumbersInRequestsAreStood) {
    // -2147483648 is the lowest int32_t; its negation does not fit the type, and neither does one
    // less.
    for (const char* request : {"small 1018 -2147483648", "script 1155 -2147483648",
                                "MSG_SKILL_CHEATS_OPERATE action=3 params=1001,1,-2147483648"})
        send(request);
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FeatureTest, APriceIsPaidWholeOrNotAtAll) {
    give(ann, Money::gift, 30);
    give(ann, Money::ingots, 20);
    // A price above the purse is refused, and so is a negative one, which would otherwise add
    // money. With 30 gift money and 20 ingots 51 is too much for both together, and the failed
    // attempts take nothing. The 45 use up the gift money first and then 15 ingots, which leaves 0
    // and 5.
    EXPECT_FALSE(pay(ann, Money::ingots, 21));
    EXPECT_FALSE(pay(ann, Money::ingots, -1));
    EXPECT_FALSE(payGiftOrIngots(ann, 51));
    EXPECT_TRUE(payGiftOrIngots(ann, 45));
    EXPECT_EQ(std::pair(ann.role->ticket, ann.role->cash), std::pair(0, 5));
    EXPECT_TRUE(got("USER_ATT id=hero attributes.0.type=104 attributes.0.value=5"));
}

TEST_F(FeatureTest, ItemsFillStacksAndPrizesArePaidOut) {
    // Prizes are written as type*amount and joined by underscores. The 90 and 20 of type 7 make
    // 110, kept as stacks of 99 and 11. The other two types do not become items: one is paid out
    // as 8 cash, the other as experience that ends at level 2 with 50.
    givePrizes(ann, "7*90_7*20_350006*8_350010*150");
    ASSERT_EQ(ann.items.size(), 2u);
    EXPECT_EQ(ann.items[0]->amount, 99);
    EXPECT_EQ(ann.role->cash, 8);
    EXPECT_EQ(std::pair(ann.role->level, ann.role->exp), std::pair(2, 50));
    // Taking is all or nothing as well: 111 of 110 fails and leaves them untouched, so 100 can
    // still be taken and 10 remain.
    EXPECT_FALSE(takeItems(ann, 7, 111));
    EXPECT_TRUE(takeItems(ann, 7, 100));
    EXPECT_EQ(countItems(ann, 7), 10);
    EXPECT_TRUE(got("OPERATE_ITEMS action=3 items.size=1 items.0.type=7"));

    equip(ann, *giveItem(ann, 141'001));
    // The role shows the item's type times ten: 141001 becomes 1410010. Slot 4 holds the weapon,
    // and emptying it sets the look back to 0.
    EXPECT_EQ(ann.role->weapon, 1'410'010u);
    unequip(ann, 4);
    EXPECT_EQ(ann.role->weapon, 0u);
}

TEST_F(FeatureTest, AChangeOfSexKeepsTheLevelsOfTheActiveSkills) {
    for (const char* skill : {"1001,9", "1006,2", "1009,4"})
        world.applyOption(ann, {.text = skill, .key = "skill"});
    const int32_t pill = giveItem(ann, 500'113)->id;
    // The request names the item by its own id, not by its type.
    send("OPERATE_ITEMS action=4 itemChildSendVos.0.id=" + std::to_string(pill));
    std::map<int32_t, int32_t> levels;
    for (const auto& skill : ann.skills) levels[skill->id] = skill->level;
    EXPECT_EQ(ann.role->sex, 1);
    // Two skills are exchanged for their counterparts and keep their levels: 1001 at 9 becomes
    // 1004 at 9, and 1006 at 2 becomes 1003 at 2. Skill 1009 stays as it is. Other skills may be
    // present, hence the superset.
    EXPECT_THAT(levels, testing::IsSupersetOf({std::pair(1004, 9), {1003, 2}, {1009, 4}}));
}

TEST_F(FeatureTest, MidnightEmptiesWhatBelongsToTheDay) {
    struct Visits {
        int count = 0;
    };
    world.command("clock 2030-03-04 12:00");
    int days = 0;
    world.onNewDay([&](Player& player) { days += &player == &ann; });
    // today and state keep separate values even for the same type. Only the first is emptied at
    // midnight.
    ann.today<Visits>().count = ann.state<Visits>().count = 3;
    world.command("clock 23:59:59");
    // The second may turn between the sending and this comparison, so one second less is accepted
    // too.
    EXPECT_TRUE(got("login 4 param5=now") || got("login 4 param5=now-1"));
    EXPECT_EQ(ann.today<Visits>().count, 3);
    // The clock was set to one second before midnight, so the day changes while the frames run.
    ASSERT_TRUE(framesUntil([&] { return days == 1; }));
    EXPECT_EQ(serverDate(world).day, 5);
    EXPECT_EQ(std::pair(ann.today<Visits>().count, ann.state<Visits>().count), std::pair(0, 3));
}

TEST_F(FeatureTest, PatternsCompareExactlyAndRefuseMistypedNames) {
    sendSmallAction(ann, 500, {1, -2, 0});
    // Without parameters a pattern fits any; * fits any single one. Once some are given, those
    // left out at the end count as 0, so "1 -2" fits 1, -2, 0 but "1" does not. One parameter more
    // than was sent fails, even a 0.
    for (const char* same : {"small 500", "small 500 1 -2", "small 500 * -2 0", "1510 params.1=-2 result=0"})
        EXPECT_TRUE(got(same)) << same;
    for (const char* other : {"small 50", "small 500 1", "small 500 1 2", "small 500 1 -2 0 0", "script 1"})
        EXPECT_FALSE(got(other)) << other;
    // A wrong name or a value of the wrong type throws when the pattern is read. If it merely
    // failed to match, a check that something was not received would pass by mistake.
    for (const char* wrong :
         {"MSG_RENAMED", "MSG_RENAME name=1", "MSG_RENAME nId=\"a\"", "1009 items.0.typ=1", "1051"})
        EXPECT_THROW(pattern(wrong, Pattern::answer), Failure) << wrong;
}

// Fails for a message that script/MessageList.cpp lacks.
TEST(MessageListTest, KnowsEveryMessage) {
    for (const net::MessageTable* table : {&net::tables().game, &net::tables().forum})
        for (uint16_t id = 0; id < 11'000; ++id) {
            // The name has to lead back to the same id, and the message has to have at least one
            // described field.
            const auto expectKnown = [id](net::INetMsg& message) {
                EXPECT_EQ(messageId(messageName(id)), id);
                EXPECT_FALSE(fieldsOf(message).record()->members.empty()) << id;
            };
            const auto* const request = table->findRequest(id);
            if (request && id != net::PostBarProtocol::MSG_SECTION)
                expectKnown(*request->make()); // has no fields
            if (const auto* const answer = table->findAnswer(id)) expectKnown(*answer->make());
        }
}

} // namespace
} // namespace world

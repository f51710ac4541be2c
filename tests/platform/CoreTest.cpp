#include "platform/core/Clock.h"
#include "platform/core/EventDispatcher.h"
#include "platform/core/Log.h"
#include "platform/core/Numbers.h"
#include "platform/data/Fields.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace platform;

namespace {

struct Ear : Object {
    int heard = 0;
    void hear() { ++heard; }
    void hearEvent(Event&) { ++heard; }
};

TEST(Events, AListenerEndsWithItsOwner) {
    auto source = make<EventDispatcher>();
    auto ear = make<Ear>();
    source->on("tap", ear.get(), &Ear::hear);
    source->on("tap", ear.get(), &Ear::hear); // counts once
    source->on("tap", ear.get(), &Ear::hearEvent);
    source->dispatch("tap");
    EXPECT_EQ(ear->heard, 2);
    source->off("tap", ear.get(), &Ear::hear);
    source->dispatch("tap");
    EXPECT_EQ(ear->heard, 3);
    ear->dispose();
    source->dispatch("tap");
    EXPECT_EQ(ear->heard, 3);
    EXPECT_FALSE(source->hasListener("tap"));
}

TEST(Events, EndedListenersDoNotPileUpForAnEventThatNeverComes) {
    auto source = make<EventDispatcher>();
    const auto held = std::make_shared<int>();
    for (int i = 0; i < 10; ++i) source->on("rare", make<Ear>().get(), [held](Event&) {});
    EXPECT_EQ(held.use_count(), 2); // here, and in the last listener
}

TEST(Events, ListenersMayComeAndGoWhileTheyAreTold) {
    auto source = make<EventDispatcher>();
    std::string order;
    EventDispatcher::Token second = 0;
    source->on("tap", nullptr, [&](Event&) {
        order += "1";
        source->off(second);
        source->on("tap", nullptr, [&](Event&) { order += "4"; });
    });
    second = source->on("tap", nullptr, [&](Event&) { order += "2"; });
    source->on("tap", nullptr, [&](Event&) {
        order += "3";
        throw std::runtime_error("in a handler");
    });
    auto sink = setLogSink(nullptr);
    source->dispatch("tap");
    setLogSink(sink);
    EXPECT_EQ(order, "13");
}

TEST(Events, AHandlerMayEndItsSource) {
    auto source = make<EventDispatcher>();
    source->on("tap", nullptr, [&](Event&) { source = nullptr; });
    source->dispatch("tap");
    EXPECT_FALSE(source);
}

TEST(LogTest, TextsFromOutsideBeginNoLinesOfTheirOwn) {
    std::string logged;
    auto sink = setLogSink([&](LogLevel, std::string_view text) { logged = text; });
    const std::pair<std::string_view, std::string_view> cases[] = {
        {"加载\t“安”", "加载\t“安”"},
        {"fault\nerror: lost\r\n\ninfo", "fault\n  error: lost \n  \n  info"},
        {"a\rb\x1b[2Kc\x7f\u0085d", "a b [2Kc  d"},
        {"on the screen:\n  page\n    button", "on the screen:\n  page\n    button"}, // the program's own
    };
    for (const auto& [text, expected] : cases) {
        logWarn(text);
        EXPECT_EQ(logged, expected);
    }
    setLogSink(sink);
}

TEST(ClockTest, TimersRunInOrderAndCanBeTakenBackInTheirOwnCall) {
    Clock clock;
    clock.driveByHand();
    std::string order;
    Clock::Timer ticking = 0;
    ticking = clock.every(10, nullptr, [&] {
        order += "t";
        if (order.size() > 4) clock.cancel(ticking);
    });
    clock.after(15, nullptr, [&] { order += "a"; });
    auto owner = make<Ear>();
    clock.after(15, owner.get(), [&] { order += "x"; });
    owner = nullptr;
    for (int i = 0; i < 100; ++i) {
        clock.advance(5);
        clock.runTimers();
    }
    EXPECT_EQ(order, "tattt");
    EXPECT_FALSE(clock.pending(ticking));
}

TEST(NumbersTest, Conversions) {
    const std::pair<double, int32_t> cut[] = {
        {2.9, 2}, {-2.9, -2},    {4294967295.0, -1}, {2147483648.0, INT32_MIN},
        {NAN, 0}, {INFINITY, 0}, {-4294967297.0, -1}};
    for (auto [from, to] : cut) EXPECT_EQ(toInt(from), to) << from;
    EXPECT_EQ(roundHalfUp(-0.5), 0);
    EXPECT_EQ(roundHalfUp(2.5), 3);
    const std::pair<double, const char*> texts[] = {
        {100000, "100000"}, {0.1, "0.1"}, {-1.5, "-1.5"}, {1e21, "1e+21"}};
    for (auto [from, to] : texts) EXPECT_EQ(numberText(from), to);
    EXPECT_EQ(parseColour("#ff00"), 0xff00u);
    EXPECT_EQ(parseNumber(" 12.5 "), 12.5);
    EXPECT_EQ(parseNumber("1e999"), INFINITY);
    EXPECT_TRUE(std::isnan(parseNumber("12a")));
}

struct Thing : Described {
    int32_t id = -1;
    uint32_t hp = 0;
    std::string name;
    std::vector<int32_t> parts;
    void fields(Fields& f) override {
        f("id", id);
        f("hp", hp);
        f("name", name);
        f("parts", parts);
    }
};

TEST(FieldsTest, RecordsAreSetReadAndCopiedByName) {
    auto thing = make<Thing>();
    thing->update("hp", -1);
    EXPECT_EQ(thing->hp, 4294967295u);
    thing->update("hp", 7.9);
    thing->update("name", "x");
    thing->update("parts", List{1, "2"});
    EXPECT_EQ(thing->describe(), "id=-1 hp=7 name=x parts=[1, 2]");
    EXPECT_THROW(thing->update("none", 1), std::invalid_argument);
    auto copy = make<Thing>();
    copy->copyFieldsFrom(*thing);
    EXPECT_TRUE(copy->sameFields(*thing));
    copy->parts.push_back(3);
    EXPECT_FALSE(copy->sameFields(*thing));
}

} // namespace

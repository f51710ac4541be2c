#include "platform/animation/DelayedCall.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "platform/display/Picture.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace platform;

namespace {

struct Runner : Object, IAnimatable {
    std::string name;
    std::string& log;
    std::function<void()> step;
    Runner(std::string name, std::string& log, std::function<void()> step = {})
        : name(std::move(name)), log(log), step(std::move(step)) {}
    void advanceTime(double) override {
        log += name;
        if (step) step();
    }
};

// After a pause, such as a phone's sleep, one frame is longer than the whole animation.
TEST(JugglerTest, AnAnimationThatBeginsAnewWhenItEndsDoesNotHoldUpALongFrame) {
    const auto juggler = make<Juggler>();
    const auto target = make<Picture>();
    int rounds = 0;
    std::function<void()> blink = [&] {
        if (++rounds > 100) return; // without end
        const auto tween = make<Tween>(target.get(), 0.5);
        tween->fadeTo(rounds % 2);
        tween->setOnComplete({target.get(), [&] { blink(); }});
        juggler->add(tween);
    };
    blink();
    juggler->advanceTime(1);
    EXPECT_LE(rounds, 3);
    juggler->advanceTime(0.5);
    EXPECT_GT(rounds, 3); // it goes on
    EXPECT_LE(rounds, 5);
}

TEST(JugglerTest, EachObjectTakesOneStepInAFrameWhateverComesAndGoes) {
    auto juggler = make<Juggler>();
    std::string log;
    auto late = make<Runner>("L", log);
    auto victim = make<Runner>("V", log);
    Ref<Runner> a, b;
    a = make<Runner>("a", log, [&] { juggler->remove(a.get()); });
    b = make<Runner>("b", log, [&] {
        juggler->remove(victim.get(), true);
        juggler->add(late);
        juggler->remove(b.get()); // out and in again: still only one step
        juggler->add(b);
    });
    auto c = make<Runner>("c", log);
    for (const auto& r : {a, b, victim, c, c}) juggler->add(r);
    juggler->advanceTime(1);
    EXPECT_EQ(log, "abcL");
    EXPECT_TRUE(victim->disposed());
    EXPECT_FALSE(juggler->contains(a.get()));

    log.clear();
    c = nullptr; // nobody else holds it: it leaves
    late->dispose();
    juggler->advanceTime(1);
    EXPECT_EQ(log, "b");
}

TEST(TransitionsTest, Curves) {
    const struct {
        std::string_view name;
        double at[3]; // a quarter, half and three quarters of the way
    } cases[] = {
        {Transitions::LINEAR, {0.25, 0.5, 0.75}},
        {Transitions::EASE_IN, {1. / 64, 1. / 8, 27. / 64}},
        {Transitions::EASE_OUT, {37. / 64, 7. / 8, 63. / 64}},
        {Transitions::EASE_IN_OUT, {1. / 16, 1. / 2, 15. / 16}},
        {Transitions::EASE_OUT_IN, {7. / 16, 1. / 2, 9. / 16}},
        {Transitions::EASE_IN_BACK, {-0.06414, -0.08770, 0.18259}},
        {Transitions::EASE_OUT_BACK, {0.81741, 1.08770, 1.06414}},
        {Transitions::EASE_IN_ELASTIC, {-0.00552, -1. / 64, 0.08839}},
        {Transitions::EASE_OUT_ELASTIC, {0.91161, 1 + 1. / 64, 1.00552}},
        {Transitions::EASE_IN_BOUNCE, {7. / 256, 15. / 64, 135. / 256}},
        {Transitions::EASE_OUT_BOUNCE, {121. / 256, 49. / 64, 249. / 256}},
    };
    for (const auto& c : cases) {
        const auto* curve = Transitions::getTransition(c.name);
        ASSERT_TRUE(curve) << c.name;
        for (int i = 0; i < 3; ++i) EXPECT_NEAR((*curve)(0.25 * (i + 1)), c.at[i], 1e-5) << c.name << i;
        EXPECT_DOUBLE_EQ((*curve)(1), 1) << c.name;
    }
    EXPECT_FALSE(Transitions::getTransition("bumpy"));
}

TEST(TweenTest, ADelayedTweenStartsRunsAndEndsOnce) {
    auto juggler = make<Juggler>();
    auto shape = make<Shape>();
    std::string log;
    {
        auto tween = make<Tween>(shape.get(), 1);
        tween->setDelay(0.5);
        tween->moveTo(100, 5);
        tween->scaleTo(3);
        tween->setRoundToInt(true);
        tween->setOnStart({nullptr, [&] { log += "s"; }});
        tween->setOnUpdate({nullptr, [&] { log += "u"; }});
        // It has left the juggler by now, so it may be used again.
        tween->setOnComplete({nullptr, [&, t = tween.get()] { log += juggler->contains(t) ? "?" : "c"; }});
        juggler->add(tween);
    }
    juggler->advanceTime(0.25);
    shape->moveTo(20, 0); // start values are those at the end of the delay
    shape->setScaleX(7);
    const double x[] = {20, 40, 60, 80, 100}, y[] = {0, 1, 3, 4, 5}, scale[] = {1, 2, 2, 3, 3};
    for (int i = 0; i < 5; ++i) {
        juggler->advanceTime(0.25);
        EXPECT_EQ(shape->x(), x[i]) << i;
        EXPECT_EQ(shape->y(), y[i]) << i;
        EXPECT_EQ(shape->scaleX(), scale[i]) << i;
    }
    juggler->advanceTime(0.25);
    EXPECT_EQ(log, "suuuuuc");
}

TEST(TweenTest, EndsWithItsTargetAndCanBeTakenOut) {
    auto juggler = make<Juggler>();
    auto gone = make<Shape>(), kept = make<Shape>();
    int done = 0;
    for (Shape* target : {gone.get(), kept.get(), kept.get()}) {
        auto tween = make<Tween>(target, 1);
        tween->animate("alpha", 0, 1);
        tween->setOnComplete({nullptr, [&] { ++done; }});
        juggler->add(tween);
    }
    gone = nullptr;
    juggler->advanceTime(0.5);
    EXPECT_EQ(kept->alpha(), 0.5);
    juggler->removeTweens(kept.get());
    juggler->advanceTime(1);
    EXPECT_EQ(kept->alpha(), 0.5);
    EXPECT_EQ(done, 0);
}

TEST(DelayedCallTest, ALongStepIsWorthSeveralCalls) {
    auto juggler = make<Juggler>();
    int calls = 0;
    auto call = juggler->delayCall(
        nullptr, [&] { ++calls; }, 1);
    call->setRepeatCount(3);
    juggler->advanceTime(2.5);
    EXPECT_EQ(calls, 2);
    EXPECT_DOUBLE_EQ(call->currentTime(), 0.5);
    EXPECT_TRUE(juggler->contains(call.get()));
    juggler->advanceTime(0.5);
    EXPECT_EQ(calls, 3);
    EXPECT_FALSE(juggler->contains(call.get()));

    auto owner = make<Shape>();
    juggler->delayCall(
        owner.get(), [&] { ++calls; }, 1);
    owner = nullptr;
    juggler->advanceTime(2);
    EXPECT_EQ(calls, 3);
    EXPECT_FALSE(juggler->delayCall(nullptr, nullptr, 1));
}

} // namespace

#include "platform/core/Signal.h"

#include "support/ExpectedError.h"

#include <gtest/gtest.h>

namespace platform {
namespace {

struct Listener : Object {
    std::string heard;
    void both(int number, const std::string& text) { heard += std::to_string(number) + text; }
    void first(int number) { heard += std::to_string(number); }
    void none() { heard += "-"; }
};

TEST(Signal, CallsListenersInOrderWithTheArgumentsTheyTake) {
    Signal<int, std::string> signal;
    const auto a = make<Listener>();
    signal.on(a.get(), &Listener::none);
    signal.on(a.get(), &Listener::both);
    signal.on(a.get(), [&](int number) { a->heard += std::to_string(number * 2); });
    signal.on(a.get(), &Listener::first);
    signal.on(a.get(), &Listener::both); // not added again
    signal(4, "x");
    EXPECT_EQ(a->heard, "-4x84");
}

TEST(Signal, AListenerEndsWithItsOwnerButNotWithAnAssignment) {
    Signal<> signal;
    auto gone = make<Listener>(), disposed = make<Listener>(), left = make<Listener>();
    int calls = 0;
    for (const auto& owner : {gone, disposed, left}) signal.on(owner.get(), [&] { ++calls; });
    signal = {};
    signal();
    EXPECT_EQ(calls, 3);

    gone = nullptr;
    disposed->dispose();
    signal.off(left.get());
    signal();
    EXPECT_EQ(calls, 3);
    EXPECT_FALSE(signal.hasListeners());
}

TEST(Signal, ListenersMayComeAndGoDuringACall) {
    auto signal = std::make_unique<Signal<>>();
    const auto a = make<Listener>(), removed = make<Listener>(), added = make<Listener>();
    signal->on(a.get(), [&] {
        signal->off(a.get());
        signal->off(removed.get());
        signal->on(added.get(), &Listener::none);
    });
    signal->on(removed.get(), &Listener::none);
    (*signal)();
    EXPECT_EQ(removed->heard + added->heard, "");

    signal->on(a.get(), [&] { signal.reset(); });
    signal->on(a.get(), &Listener::none);
    (*signal)();
    EXPECT_EQ(added->heard, "-");
    EXPECT_EQ(a->heard, "");
}

TEST(Signal, AnExceptionIsLoggedAndTheOthersStillRun) {
    const support::ExpectedError error("signal: broken");
    Signal<> signal;
    const auto a = make<Listener>();
    signal.on(a.get(), [] { throw std::runtime_error("broken"); });
    signal.on(a.get(), &Listener::none);
    signal();
    EXPECT_EQ(a->heard, "-");
}

} // namespace
} // namespace platform

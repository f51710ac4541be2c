/*
 * Checks how an application brings events to its observers and commands, and what it says about
 * ids that are taken or unknown. Each test has an application named "test", which the fixture
 * deletes afterwards so that the name is free again. Listeners write to the list heard and
 * commands to the global worked, which shows who received an event.
 */
#include "framework/Application.h"

#include "support/ExpectedError.h"

#include <gtest/gtest.h>

using namespace framework;
using platform::make;

namespace {

struct Listener : Observer {
    std::vector<std::string>& heard;
    Listener(std::string id, std::vector<std::string>& heard) : Observer(std::move(id)), heard(heard) {}

    EventList localEvents() override {
        // Two handlers for one event both run, in this order. The second takes no values and
        // ignores those that were sent.
        return {handles("greet", &Listener::onGreet), handles("greet", &Listener::onShort),
                handles("work", &Listener::onGreet)};
    }
    EventList globalEvents() override { return {handles("world", &Listener::onShort)}; }
    void onGreet(std::string name, int times) {
        heard.push_back(observerID() + ":" + name + std::to_string(times));
    }
    void onShort() { heard.push_back(observerID()); }
};

// Global because the command function further down must convert to a plain function pointer and so
// cannot capture anything.
int worked = 0;
struct Work : SimpleCommand {
    void execute(const Value& data) override {
        // The command must know its application by the time it is executed.
        ASSERT_TRUE(app());
        worked += data.integer();
    }
};

// Returns the message of the exception, or "" if the call throws nothing.
std::string errorOf(const std::function<void()>& call) {
    try {
        call();
    } catch (const std::exception& e) {
        return e.what();
    }
    return "";
}

struct ApplicationTest : testing::Test {
    Application* app = Application::createApplication("test");
    std::vector<std::string> heard;
    // Deletes the application while heard still exists, since the listeners hold a reference to
    // it.
    ~ApplicationTest() override { Application::deleteApplication("test"); }
};

TEST_F(ApplicationTest, ObserversHearInOrderOfRegistration) {
    app->addObserver(make<Listener>("b", heard));
    app->addObserver(make<Listener>("a", heard));
    // The handler takes an int, so 2.9 arrives as 2.
    app->localDispatch("greet", "x", 2.9);
    EXPECT_EQ(heard, (std::vector<std::string>{"b:x2", "b", "a:x2", "a"}));
    heard.clear();
    app->localDispatch("greet"); // missing values arrive empty
    EXPECT_EQ(heard[0], "b:0");
    heard.clear();
    // A local handler does not hear an event that is sent globally.
    app->globalDispatch("greet", "x");
    EXPECT_TRUE(heard.empty());
    app->globalDispatch("world");
    EXPECT_EQ(heard, (std::vector<std::string>{"b", "a"}));
    app->removeObserver("b");
    heard.clear();
    app->localDispatch("greet");
    // Only "a" is left, heard through both of its handlers.
    EXPECT_EQ(heard.size(), 2u);
}

TEST_F(ApplicationTest, ACommandKeepsItsEventFromObservers) {
    worked = 0;
    app->addObserver(make<Listener>("a", heard));
    app->addCommand("work", [] { return Ref<ICommand>(make<Work>()); });
    const support::ExpectedError second("Command work Existing");
    // This factory returns an empty command. Had it replaced the first one, worked would not reach
    // 5.
    app->addCommand("work", [] { return Ref<ICommand>(); }); // the first binding stays
    app->localDispatch("work", 5);
    EXPECT_EQ(worked, 5);
    EXPECT_TRUE(heard.empty());
    app->removeCommand("work");
    // Removing a command twice is no error, unlike an unknown observer.
    app->removeCommand("work");
    app->localDispatch("work", 5);
    // With the command gone, the same event reaches the observer.
    EXPECT_EQ(heard.size(), 1u);
}

TEST_F(ApplicationTest, AFunctionAsCommandGetsTheValuesThatItTakes) {
    struct Answer : platform::Object {
        int number = 4;
    };
    // The values are matched to the parameters in order: the object goes to the reference and 3 to
    // the factor, which gives 4 * 3 = 12.
    app->addCommand(
        "work", +[](const Answer& answer, int32_t factor) { worked = answer.number * factor; });
    app->localDispatch("work", make<Answer>(), 3);
    EXPECT_EQ(worked, 12);
    // A number in the place of the object cannot be converted, so the dispatch throws.
    EXPECT_THROW(app->localDispatch("work", 5), std::invalid_argument);
}

TEST_F(ApplicationTest, TakenAndUnknownIdsAreErrors) {
    app->addObserver(make<Listener>("a", heard));
    EXPECT_EQ(errorOf([] { Application::createApplication("test"); }), "Application test Existing");
    EXPECT_EQ(errorOf([] { Application::getApplication("none"); }), "Application none Undefined");
    EXPECT_EQ(errorOf([&] { app->addObserver(make<Listener>("a", heard)); }), "Observer a Existing");
    EXPECT_EQ(errorOf([&] { app->removeObserver("b"); }), "Observer b Undefined");
}

} // namespace

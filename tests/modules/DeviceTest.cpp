/*
 * Checks how the device, id filter and channel managers talk to native services, using fakes
 * offered under the service names that the managers open. Calls going out are noted as text in
 * static strings, and events coming in are reported by the fake, after which the timers are run by
 * hand. An offer has to be made before the manager is built. Offers are global, so each test
 * withdraws its own by offering an empty factory.
 */
#include "config/CommonData.h"
#include "config/Settings.h"
#include "modules/device/AndroidAneManager.h"
#include "modules/login/IdFilter.h"
#include "modules/login/KtAneManager.h"
#include "platform/core/Clock.h"

#include <gtest/gtest.h>

namespace modules::device {

using namespace platform;

// An alert is appended to the noted text, while an id filter replaces it.
struct FakeDevice final : DeviceService {
    inline static std::string shown; // by the latest device
    FakeDevice() { shown.clear(); }
    bool available() const override { return true; }
    Value call(std::string_view name, const List& arguments) override {
        if (name == "showAlert") shown += arguments.at(0).text() + " ";
        if (name == "idFilter") shown = arguments.at(0).text();
        return {};
    }
    // Running the timers at once means that what the report sets off has happened when this
    // returns.
    void close(const std::string& code) {
        report("alertClosed", code);
        platform::clock().runTimers();
    }
};

TEST(AndroidTest, AlertsComeOneAfterTheOther) {
    platform::clock().driveByHand();
    Ref<FakeDevice> device;
    DeviceService::offer("android", [&] { return device = make<FakeDevice>(); });
    const auto android = make<AndroidAneManager>();
    std::string closed;
    // The second alert waits until the first is closed with "a". It has no callback, so "b" adds
    // nothing, and "c" arrives with no alert open, which leaves closed at "a".
    android->showAlert("first", "", "ok", {nullptr, [&](const std::string& code) { closed += code; }});
    android->showAlert("second", "", "ok");
    EXPECT_EQ(FakeDevice::shown, "first ");
    device->close("a");
    EXPECT_EQ(FakeDevice::shown, "first second ");
    device->close("b");
    device->close("c");
    EXPECT_EQ(closed, "a");

    android->idFilter({7, 8});
    EXPECT_EQ(FakeDevice::shown, R"({"count":2,"id0":7,"id1":8})");

    // With an empty factory the manager has no device: an alert must pass without harm, and getMac
    // gives nothing.
    DeviceService::offer("android", {});
    const auto without = make<AndroidAneManager>();
    without->showAlert("nowhere", "", "ok");
    EXPECT_FALSE(without->getMac());
}

TEST(IdFilterTest, AsksUntilThereIsAList) {
    DeviceService::offer("android", [] { return make<FakeDevice>(); });
    AndroidAneManager::getInstance().construct(); // it may have opened the device before this offer
    std::vector<std::pair<login::IdFilter::Answer, login::IdFilter::Answer>> asked;
    login::IdFilter filter([&](auto result, auto failure) { asked.emplace_back(result, failure); });
    filter.testIdFilter();
    // The first question is still unanswered, so this call must not ask again.
    filter.testIdFilter();
    ASSERT_EQ(asked.size(), 1u);
    // A failure ends the wait without a list, so the next call asks once more.
    asked[0].second(Value());
    filter.testIdFilter();
    ASSERT_EQ(asked.size(), 2u);
    // The list goes to the device and is kept. The later call sends the same ids again without a
    // third question.
    asked[1].first(List{5});
    EXPECT_EQ(FakeDevice::shown, R"({"count":1,"id0":5})");
    FakeDevice::shown = "";
    filter.testIdFilter();
    EXPECT_EQ(FakeDevice::shown, R"({"count":1,"id0":5})");
    EXPECT_EQ(asked.size(), 2u);
    DeviceService::offer("android", {});
}

struct FakeChannel final : DeviceService {
    // Collects calls as the name and its arguments joined by commas, with a space after each call.
    // It is not cleared between calls, so the expected text starts with init.
    inline static std::string called;
    bool available() const override { return true; }
    Value call(std::string_view name, const List& arguments) override {
        called += name;
        for (const Value& argument : arguments) called += "," + argument.text();
        called += " ";
        return {};
    }
    void signIn(const std::string& level, const std::string& player) {
        report(level, player);
        platform::clock().runTimers();
    }
};

TEST(ChannelTest, SignsInOnceAndTakesPayments) {
    platform::clock().driveByHand();
    Ref<FakeChannel> service;
    DeviceService::offer("Nolva8ane", [&] { return service = make<FakeChannel>(); });
    const auto channel = make<login::KtAneManager>();
    std::string signedIn;
    // Reported before init() has set a callback, so "early" must not turn up in signedIn.
    service->signIn("loginInfo", "early");
    channel->init({nullptr, [&](const std::string& text) { signedIn += text; }});
    // A report at another level is ignored, and so is the second sign-in of ann, which leaves
    // exactly one uid text.
    service->signIn("other", "ann");
    service->signIn("loginInfo", "ann");
    service->signIn("loginInfo", "ann");
    EXPECT_EQ(signedIn, R"({"uid":"ann"})");

    // Both values must appear in the login and pay calls, so they are set before either is made.
    config::settings().platformAppKey = "key";
    config::CommonData::channelId = "shop";
    channel->login();
    channel->pay(6, "12");
    EXPECT_EQ(FakeChannel::called,
              "init login,31,key,shop pay,31,key,60yuanbao,quillmoor,6,shop,12,quillmoor,10 ");
    config::CommonData::channelId = "";
    DeviceService::offer("Nolva8ane", {});
}

} // namespace modules::device

#include "modules/device/AndroidAneManager.h"
#include "modules/device/IdFilter.h"
#include "platform/core/Clock.h"

#include <gtest/gtest.h>

namespace modules::device {

using namespace platform;

struct FakeDevice final : DeviceService {
    inline static std::string shown;
    bool available() const override { return true; }
    Value call(std::string_view name, const List& arguments) override {
        if (name == "showAlert") shown += arguments.at(0).text() + " ";
        if (name == "idFilter") shown = arguments.at(0).text();
        return {};
    }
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

    DeviceService::offer("android", {});
    const auto without = make<AndroidAneManager>();
    without->showAlert("nowhere", "", "ok");
    EXPECT_FALSE(without->getMac());
}

TEST(IdFilterTest, AsksUntilThereIsAList) {
    DeviceService::offer("android", [] { return make<FakeDevice>(); });
    FakeDevice::shown = "";
    std::vector<std::pair<IdFilter::Answer, IdFilter::Answer>> asked;
    IdFilter::ask = [&](auto result, auto failure) { asked.emplace_back(result, failure); };
    IdFilter filter;
    filter.testIdFilter();
    filter.testIdFilter();
    ASSERT_EQ(asked.size(), 1u);
    asked[0].second(Value());
    filter.testIdFilter();
    ASSERT_EQ(asked.size(), 2u);
    asked[1].first(List{5});
    EXPECT_EQ(FakeDevice::shown, R"({"count":1,"id0":5})");
    FakeDevice::shown = "";
    filter.testIdFilter();
    EXPECT_EQ(FakeDevice::shown, R"({"count":1,"id0":5})");
    EXPECT_EQ(asked.size(), 2u);
    IdFilter::ask = [](auto, auto) {};
    DeviceService::offer("android", {});
}

} // namespace modules::device

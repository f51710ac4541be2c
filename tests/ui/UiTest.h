// What the tests of widgets share: a stage with fingers, and skins of plain colours.
#pragma once

#include "platform/Runtime.h"
#include "platform/animation/Juggler.h"
#include "platform/display/Painter.h"
#include "ui/UiPage.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace ui {

using platform::Bitmap;
using platform::make;
using platform::Ref;

// With touches, and with the mouse alone.
struct UiTest : testing::Test {
    platform::Stage& stage = platform::runtime().stage();

    UiTest() {
        platform::clock().driveByHand();
        stage.touchSupported = true;
        stage.resize(960, 640);
    }
    ~UiTest() override {
        stage.touchesLost();
        stage.removeChildren();
    }

    // Time passes as in the running program.
    void wait(int64_t milliseconds) {
        for (const int64_t end = platform::clock().now() + milliseconds; platform::clock().now() < end;) {
            const int64_t step = std::min<int64_t>(end - platform::clock().now(), 33);
            platform::clock().advance(step);
            platform::clock().runTimers();
            platform::juggler().advanceTime(double(step) / 1000);
        }
    }
    void tap(double x, double y) {
        stage.touchBegin(1, {x, y});
        stage.touchEnd(1, {x, y});
    }

    static Ref<Bitmap> skin(int width, int height, uint32_t rgb = 0) {
        return Bitmap::create(width, height, 0xff000000u | rgb);
    }
    static uint32_t pixel(platform::DisplayObject& object, int x, int y) {
        return Bitmap::of(platform::Painter::snapshot(object, {}, x + 1, y + 1))->pixel(x, y) & 0xffffff;
    }
    // The types of events that an object raises from now on.
    std::shared_ptr<std::vector<std::string>> record(platform::EventDispatcher& source,
                                                     std::initializer_list<std::string_view> types) {
        auto heard = std::make_shared<std::vector<std::string>>();
        for (const std::string_view type : types)
            source.on(type, nullptr, [heard](platform::Event& e) { heard->emplace_back(e.type); });
        return heard;
    }
};

} // namespace ui

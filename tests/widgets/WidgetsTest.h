// What the tests of widgets share: the display layers, an application, and fingers.
#pragma once

#include "config/Common.h"
#include "config/Config.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "platform/Runtime.h"
#include "platform/animation/Juggler.h"
#include "widgets/UiContainer.h"

#include <gmock/gmock.h>

namespace widgets {

using config::Layers;
using config::UiConfig;
using config::UiEvent;
using platform::Container;
using platform::make;
using platform::Ref;

struct WidgetsTest : testing::Test {
    platform::Stage& stage = platform::runtime().stage();
    Ref<Container> game = make<Container>();
    framework::Application* app = framework::Application::createApplication("widgets");

    WidgetsTest() {
        platform::clock().driveByHand();
        config::Config::dpi = 200;
        config::Config::STAGEWIDTH = 960;
        config::Config::STAGEHEIGHT = 640;
        stage.resize(960, 640);
        stage.touchSupported = true;
        stage.addChild(game);
        game->setTouchable(false);
        config::Common::game = game.get();
        config::Common::app = app;
        for (int i = 0; i <= Layers::DEBUG_; ++i)
            game->addChild(i == Layers::UI ? make<UiContainer>() : make<Container>());
        Layers::get(Layers::MASK)->setTouchable(false);
        Layers::get(Layers::MASK)->setTouchChildren(false);
        static_cast<UiContainer*>(Layers::get(Layers::UI))->initialize();
        for (const auto add : {addNormalWindowManager, addMiniWindowManager, addPanelManager}) add(*app);
    }
    ~WidgetsTest() override {
        framework::Application::deleteApplication("widgets");
        config::Common::game = nullptr;
        config::Common::app = nullptr;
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
};

} // namespace widgets

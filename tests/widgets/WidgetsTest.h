// What the tests of the game's widgets share: the display layers and an application.
#pragma once

#include "config/Common.h"
#include "config/Config.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "ui/UiTest.h"
#include "widgets/HintView.h"
#include "widgets/UiContainer.h"

namespace widgets {

using config::Layers;
using config::UiConfig;
using config::UiEvent;
using platform::Container;
using platform::make;
using platform::Ref;

// Members are initialised before the constructor body, so game and app exist when the body hands
// raw pointers to them to config::Common. The destructor clears those pointers, because the
// statics outlive the fixture.
struct WidgetsTest : ui::UiTest {
    Ref<Container> game = make<Container>();
    framework::Application* app = framework::Application::createApplication("widgets");

    WidgetsTest() {
        config::Config::dpi = 200;
        config::Config::STAGEWIDTH = 960;
        config::Config::STAGEHEIGHT = 640;
        stage.addChild(game);
        game->setTouchable(false);
        config::Common::game = game.get();
        config::Common::app = app;
        // One container is added for each number from 0 to DEBUG_, so a layer's child index equals
        // its number. The UI layer has to be a UiContainer because the static_cast below relies on
        // it, and no check would catch another type.
        for (int i = 0; i <= Layers::DEBUG_; ++i)
            game->addChild(i == Layers::UI ? make<UiContainer>() : make<Container>());
        Layers::get(Layers::MASK)->setTouchable(false);
        Layers::get(Layers::MASK)->setTouchChildren(false);
        static_cast<UiContainer*>(Layers::get(Layers::UI))->initialize();
        for (const auto add : {addNormalWindowManager, addMiniWindowManager, addPanelManager}) add(*app);
    }
    ~WidgetsTest() override {
        // The hint view goes while the application and the layers still exist.
        HintView::dispose();
        framework::Application::deleteApplication("widgets");
        config::Common::game = nullptr;
        config::Common::app = nullptr;
        stage.removeChildren();
    }
};

} // namespace widgets

#include "widgets/UiContainer.h"

#include "config/Config.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "ui/Alert.h"
#include "ui/AssetsManager.h"
#include "widgets/Buttons.h"

namespace widgets {

using namespace platform;
using config::Config;
using config::Layers;

static void dressAlert() {
    const config::Element look = config::WindowsConfig::configXML()["alertConf"];
    ui::Alert::init(Layers::get(Layers::ALTER), Config::STAGEWIDTH, Config::STAGEHEIGHT);
    ui::Alert::setClosePos(0, 0);
    ui::Alert::setSkin({
        .background =
            [] {
                return make<NineSlice>(ui::AssetsManager::getInstane().getEmbedInstance("AlertBg"),
                                       embedded::skinGrid("AlertBg"));
            },
        .button = [](const std::string& label, uint32_t, double size) -> Ref<ui::UiButton> {
            return make<YellowButton>(label, size);
        },
        .negative = [](const std::string& label, uint32_t, double size) -> Ref<ui::UiButton> {
            return make<RedButton>(label, size);
        },
        .closeButton = ui::kind<CloseButton, ui::UiButton>(),
        .buttonColour = look["btn"].colour(),
        .titleColour = look["title"].colour(),
        .textColour = look["text"].colour(),
        .buttonSize = double(look["btn"].fontSize()),
        .titleSize = look["title"].number("fontSize"),
        .textSize = double(look["text"].fontSize()),
    });
}

void UiContainer::initialize() {
    config::UiConfig::chooseStyle();
    dressAlert();
    setTouchable(false);
    addChild(make<Container>()); // main screen, login, notices
    const auto effects = make<Container>();
    effects->setTouchable(false);
    addChild(effects);
    addChild(make<Container>()); // windows
}

} // namespace widgets

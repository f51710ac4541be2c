/*
 * Builds the interface layer out of nested parts, sets the look of message boxes and gives the
 * window managers the parts they fill. The parts are found through Layers, so the UI layer must be
 * in place before initialize() or the add functions run.
 */
#include "widgets/UiContainer.h"

#include "config/Config.h"
#include "config/Layers.h"
#include "config/UiConfig.h"
#include "framework/Application.h"
#include "widgets/AlertPage.h"
#include "widgets/Background.h"
#include "widgets/Buttons.h"
#include "widgets/PanelManager.h"

namespace widgets {

using namespace platform;
using config::Config;
using config::Layers;
using framework::Application;

namespace {

// A message box puts its buttons into its corners. They keep away from its edges by themselves.
template <class Button>
class CornerButton final : public Button {
    static constexpr double margin = 12;

public:
    using Button::Button;

protected:
    void updateSize() override {
        Button::updateSize();
        this->skin_->setX(margin);
        // This shift is relative, so it counts on Button::updateSize() having set the label's x
        // anew; otherwise the margin would add up with each update.
        this->label_->setX(this->label_->x() + margin);
        Graphics& area = this->graphics();
        area.clear();
        // With opacity 0 the rectangle is invisible, but it widens the button: a skin 80 wide
        // gives 80 + 2 * 12 = 104.
        area.beginFill(0, 0);
        area.drawRect(0, 0, this->skin_->width() + 2 * margin, this->skin_->height());
    }
};

template <class Button>
Ref<ui::UiButton> cornerButton(const std::string& label, uint32_t, double size) {
    return make<CornerButton<Button>>(label, size);
}

} // namespace

static void dressBoxes() {
    const config::Element look = config::WindowsConfig::configXML()["alertConf"];
    const double width = Config::STAGEWIDTH, height = Config::STAGEHEIGHT;
    const auto closeButton = ui::kind<CloseButton, ui::UiButton>();
    ui::Alert::init(Layers::get(Layers::ALTER), width, height);
    ui::Alert::setClosePos(0, 0);
    // Colours and sizes are read once, here. The widgets are given as functions, so that each call
    // makes a new one.
    ui::Alert::setSkin({
        .background = [] { return make<Background>("AlertBg"); },
        .button = cornerButton<YellowButton>,
        .negative = cornerButton<RedButton>,
        .closeButton = closeButton,
        .buttonColour = look["btn"].colour(),
        .titleColour = look["title"].colour(),
        .textColour = look["text"].colour(),
        .buttonSize = double(look["btn"].fontSize()),
        .titleSize = look["title"].number("fontSize"),
        .textSize = double(look["text"].fontSize()),
    });
    AlertPage::init(UiContainer::get(UiContainer::ALERT_PAGES), width, height, 10);
    AlertPage::setSkin({
        .background = [] { return make<Background>("SubBg3"); },
        .closeButton = closeButton,
        .titleColour = look["title"].colour(),
        .titleSize = double(look["title"].fontSize()),
    });
}

void UiContainer::construct() {
    Container::construct();
    setTouchable(false);
    for (auto& part : parts_) part = make<Container>();
    // The order of adding is the order of stacking: what comes later covers what came before.
    for (const Part part : {MAIN, EFFECTS, PANEL}) addChild(parts_[part]);
    for (const Part part : {ITEM_NOTICES, WINDOWS, ALERT_PAGES}) parts_[PANEL]->addChild(parts_[part]);
    // Both lie over parts that the player uses, so they take no touches themselves.
    for (const Part part : {EFFECTS, ITEM_NOTICES}) parts_[part]->setTouchable(false);
}

// The cast gives null both for a missing layer and for one of another class.
Container* UiContainer::get(Part part) {
    auto* const layer = dynamic_cast<UiContainer*>(Layers::get(Layers::UI));
    return layer ? layer->parts_[part].get() : nullptr;
}

void UiContainer::initialize() {
    config::UiConfig::chooseStyle();
    dressBoxes();
}

// The manager keeps the part it is given here. Both window managers get WINDOWS, so a window of
// either kind can be raised above those of the other.
void addNormalWindowManager(Application& application) {
    application.addObserver(
        make<NormalWindowManager>(Ref<platform::Container>(UiContainer::get(UiContainer::WINDOWS))));
}

void addMiniWindowManager(Application& application) {
    application.addObserver(
        make<MiniWindowManager>(Ref<platform::Container>(UiContainer::get(UiContainer::WINDOWS))));
}

void addPanelManager(Application& application) {
    application.addObserver(
        make<PanelManager>(Ref<platform::Container>(UiContainer::get(UiContainer::PANEL))));
}

} // namespace widgets

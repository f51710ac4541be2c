/*
 * Builds a side panel in two parts: the toggle is a child of the page and stays put, while
 * background, title and content sit on slider_, which moves. A tap on the toggle reverses shown_
 * and starts a tween of the slider's x. doLayout() fits the panel around its content; it runs at
 * construction, when the content is added and whenever that raises CHANGE, and then raises CHANGE
 * itself for the panel's owner.
 */
#include "widgets/CatapultPage.h"

#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "ui/Place.h"
#include "widgets/Layout.h"
#include "widgets/Switches.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

namespace {

constexpr double leastHeight = 100, bottomMargin = 6;
constexpr double backgroundTop = 0.7; // as a fraction of the tab's height
constexpr double slideSeconds = 0.75, beyondEdge = 10;

} // namespace

void CatapultRender::construct() {
    UiPage::construct();
    setExtent(1, 1);
}

void CatapultRender::setExtent(double width, double height) {
    // Clearing first lets a smaller extent replace a larger one. The fill has alpha 0: it gives
    // the content a size but is not seen.
    graphics().clear();
    graphics().beginFill(colours::white, 0);
    graphics().drawRect(0, 0, width, height);
    graphics().endFill();
}

void CatapultPage::construct() {
    UiPage::construct();
    slider_ = add<UiPage>();
    // Touches on the empty parts reach the scene.
    setTouchable(false);
    slider_->setTouchable(false);

    // Added first, so that title and content are drawn above it.
    background_ = slider_->add<Background>("TaskFollowBg", 0, leastHeight);
    titleButton_ = slider_->add<TaskDetailBtn>();
    titleButton_->setName("catapultTitle");
    title_ = slider_->add<UiLabel>("    ", colours::white, Layout("catapult").fontSize(), TextAlign::center);
    toggle_ = add<CurrentTask>();
    toggle_->setName("catapultToggle");

    titleButton_->onClick(this, &CatapultPage::onClickTitleHandler);
    // Both switch events share a handler, since it goes by shown_ and not by the switch's state.
    for (const auto type : {UiSwitchButton::FIRST_CLICKED, UiSwitchButton::LAST_CLICKED})
        toggle_->on(type, this, &CatapultPage::onCatapultHandler);
    doLayout();
}

void CatapultPage::render(const Kind<CatapultRender>& kind) {
    // The first content stays for good; a later call is ignored, whatever its kind.
    if (!kind || content_) return;
    content_ = kind();
    slider_->addChild(content_);
    content_->on(events::CHANGE, this, [this](Event&) { doLayout(); });
    // The listener was not there while the content was being made, so its first size is taken up
    // here.
    doLayout();
}

void CatapultPage::doLayout() {
    place(titleButton_).centreY(toggle_);
    const double top = std::floor(toggle_->height() * backgroundTop);
    double width = titleButton_->width(), height = background_->height();
    if (content_) {
        place(content_).below(titleButton_);
        width = std::max(width, content_->getWidth());
        // Measured from the background's top. With a toggle 100 high, top is 70; content at y = 80
        // and 200 high then gives 80 + 200 + 6 - 70 = 216. The content must be placed before this,
        // as its y goes into the sum.
        height = std::max(leastHeight, content_->y() + content_->getHeight() + bottomMargin - top);
        titleButton_->setSize(width, titleButton_->height());
    }
    title_->setWidth(width);
    place(title_).centreY(titleButton_);
    background_->setY(top);
    background_->setSize(width, height);
    dispatch(events::CHANGE);
}

void CatapultPage::slide(bool shown) {
    shown_ = shown;
    // A slide still under way would go on writing x against the new one. Without it, the new slide
    // sets out from wherever the panel is.
    juggler().removeTweens(slider_.get());
    const auto tween = make<Tween>(slider_.get(), slideSeconds, Transitions::EASE_IN_OUT_BACK);
    // Hidden, a slider 300 wide ends at x = -310.
    tween->animate("x", shown ? 0 : -slider_->width() - beyondEdge);
    juggler().add(tween);
}

} // namespace widgets

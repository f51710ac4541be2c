/*
 * Places and animates the parts of a highlight around one rectangle, `framed_`, which also decides
 * where the dim is left open. Text and rectangle may be set in either order, since both lay the
 * page out again. Dimming starts a wait that later enables the tap; the tap calls the listeners of
 * the next step and then removes the dim, unless one of them has dimmed the stage anew.
 */
#include "modules/guide/GuidePage.h"

#include "modules/guide/GuideView.h"
#include "platform/animation/Juggler.h"
#include "platform/animation/Tween.h"
#include "widgets/Effects.h"
#include "widgets/TextAreas.h"
#include "widgets/View.h"

namespace modules::guide {

GuidePage::GuidePage() = default;
GuidePage::~GuidePage() = default;

void GuidePage::construct() {
    UiPage::construct();
    constexpr double tipTop = 15;
    constexpr uint32_t tipSize = 24;
    // Added first, so that it lies beneath the frame, the arrow and the text.
    dim_ = add<Container>();
    frame_ = add<Background>(RedLineFrame);
    arrow_ = add<RotationArrow>();
    text_ = add<GuideText>();
    tip_ = add<UiLabel>("点击屏幕进入下一步", colours::white, fontSize(tipSize));

    setTouchable(false);
    // Switched off together with their children, so that a tap on them reaches the dim below.
    for (Container* const part : std::initializer_list<Container*>{arrow_.get(), text_.get()}) {
        part->setTouchable(false);
        part->setTouchChildren(false);
    }
    frame_->setName("guideFrame");
    frame_->setTouchable(false);
    tip_->setTouchable(false);
    tip_->setVisible(false);
    place(tip_).top(stageArea(), tipTop).centreX(stageArea());

    dim_->setName("guideDim");
    dim_->setTouchable(true);
    dim_->on(events::CLICK, this, [this](Event&) { onDimTapped(); });
}

void GuidePage::setText(std::string_view markup, int32_t dir) {
    text_->setText(markup);
    arrow_->setDir(dir);
    layOut();
}

void GuidePage::setFrame(const Rect& area) {
    // A followed control sends its rectangle again at short intervals; an unchanged one must not
    // cost a new layout and drawing.
    if (area == framed_) return;
    framed_ = area;
    place(frame_).fill(area);
    layOut();
    drawDim();
}

void GuidePage::layOut() {
    // A direction other than LEFT is laid out as RIGHT. The arrow is placed first because the text
    // is placed against it.
    if (arrow_->dir() == GuideView::LEFT) {
        place(arrow_).rightOf(framed_).centreY(framed_);
        place(text_).rightOf(arrow_).centreY(framed_);
    } else {
        place(arrow_).leftOf(framed_).centreY(framed_);
        place(text_).leftOf(arrow_).centreY(framed_);
    }
}

void GuidePage::showLine() {
    constexpr double fadeSeconds = 0.5;
    // Each completed fade calls this again and so turns the direction round. Removing the old
    // tween keeps two of them from working on the same frame.
    if (blink_) platform::juggler().remove(blink_.get());
    blink_ = make<platform::Tween>(frame_.get(), fadeSeconds);
    blink_->fadeTo(frame_->alpha() == 0 ? 1 : 0);
    blink_->setOnComplete({this, &GuidePage::showLine});
    platform::juggler().add(blink_);
}

void GuidePage::hideLine() {
    if (blink_) platform::juggler().remove(blink_.get());
    blink_ = nullptr;
    // A fade that is cut off would leave the frame half transparent.
    frame_->setAlpha(1);
}

void GuidePage::showBg() {
    constexpr int64_t tapDelayMs = 5000;
    dimmed_ = true;
    ++timesDimmed_;
    drawDim();
    // If the tap is already enabled, only the tip disappears, and the new wait brings it back.
    tip_->setVisible(false);
    // A wait that is already running is not prolonged, and a tap that is enabled stays so.
    if (!platform::clock().pending(enabling_))
        enabling_ = platform::clock().after(tapDelayMs, this, [this] { enableTap(); });
}

void GuidePage::hideBg() {
    platform::clock().cancel(enabling_);
    dimmed_ = tapEnabled_ = false;
    tip_->setVisible(false);
    drawDim();
}

void GuidePage::drawDim() {
    constexpr double opacity = 0.6;
    platform::Graphics& graphics = dim_->graphics();
    graphics.clear();
    if (!dimmed_) return;
    // Four strips that do not overlap are drawn as plain rectangles, without a picture of the stage's size.
    Area rest = stageArea();
    // On a stage of 1000 by 600, a frame at (100, 50) of 200 by 100 gives a top strip 50 high, a
    // bottom one 450 high, and between them a left one 100 wide and a right one 700 wide. The
    // clamps keep a frame that reaches beyond the stage from giving negative sizes.
    const Area top = rest.cutTop(std::clamp(framed_.y, 0.0, rest.height));
    const Area bottom = rest.cutBottom(std::clamp(rest.bottom() - framed_.bottom(), 0.0, rest.height));
    const Area left = rest.cutLeft(std::clamp(framed_.x, 0.0, rest.width));
    const Area right = rest.cutRight(std::clamp(rest.right() - framed_.right(), 0.0, rest.width));
    graphics.beginFill(colours::black, opacity);
    for (const Area& strip : {top, bottom, left, right})
        graphics.drawRect(strip.x, strip.y, strip.width, strip.height);
    graphics.endFill();
}

void GuidePage::enableTap() {
    tapEnabled_ = true;
    tip_->setVisible(true);
}

void GuidePage::onDimTapped() {
    if (!tapEnabled_) return;
    const uint32_t before = timesDimmed_;
    GuideManager::nextGuide();
    // A listener may have shown the next highlight, which keeps its dim.
    if (timesDimmed_ == before) hideBg();
}

} // namespace modules::guide

/*
 * Builds the skinned bars and the grooves behind them. A SkinProgressBar remembers its first size
 * because its groove is made only in construct(); later sizes reach the groove through setSize(),
 * and only if the frame is following.
 */
#include "widgets/ProgressBars.h"

#include "embedded/Embedded.h"
#include "widgets/Background.h"

namespace widgets {

using namespace platform;

SkinProgressBar::SkinProgressBar(std::string_view key, double width, double height, Frame frame)
    : UiProgressBar(skin(key), embedded::skinGrid(key), width, height),
      firstWidth_(width),
      firstHeight_(height),
      frame_(frame) {}

void SkinProgressBar::construct() {
    UiProgressBar::construct();
    if (frame_ == none) return;
    groove_ = make<Background>("AutoSliderBg");
    groove_->moveTo(-frameWidth, -frameWidth);
    // Index 0 puts the groove beneath the bar. It is shifted by 5 and made 10 larger, so a bar of
    // 100 by 20 lies in a groove of 110 by 30.
    addChildAt(groove_, 0);
    sizeFrame(firstWidth_, firstHeight_);
}

void SkinProgressBar::sizeFrame(double width, double height) {
    groove_->setWidth(width + 2 * frameWidth);
    groove_->setHeight(height + 2 * frameWidth);
}

void SkinProgressBar::setSize(double width, double height) {
    UiProgressBar::setSize(width, height);
    if (frame_ == following) sizeFrame(width, height);
}

void ColorProgressBar::setBarColor(std::string_view colour) {
    // Read before the bitmap changes and set again afterwards, so that the bar keeps its present
    // size whatever the size of the new skin.
    const double width = bar_->width(), height = bar_->height();
    bar_->setBitmap(skin(colour));
    bar_->setWidth(width);
    bar_->setHeight(height);
}

TimerProgressBar::TimerProgressBar(double width, double height)
    : bar_(
          make<ui::UiProgressBar>(skin("AutoSliderPro"), embedded::skinGrid("AutoSliderPro"), width, height)),
      frame_(make<Background>("AutoSliderBg", width + 8, height + 8)) {}

void TimerProgressBar::construct() {
    ui::BaseSprite::construct();
    // Half of the 8 by which the frame is larger, which leaves a border of 4 on every side.
    frame_->moveTo(-4, -4);
    addChild(frame_);
    addChild(bar_);
}

} // namespace widgets

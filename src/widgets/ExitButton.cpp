/*
 * Lays a centred clock text over a strip of a two-state button skin, the strip being chosen by the
 * button's style.
 */
#include "widgets/ExitButton.h"

#include "ui/UiUtils.h"
#include "widgets/Formats.h"

namespace widgets {

using namespace platform;
using config::UiConfig;

// The strip for the time on each style's skin.
static constexpr Rect smallStrip{3, 53, 67, 14}, largeStrip{3, 84, 108, 22};

// Each style other than the large one gets the small strip.
ExitButton::ExitButton(const std::string& style)
    : SkinButton({"ExitNormalBtn" + style, "ExitDownBtn" + style}),
      labelRect_(style == UiConfig::MAIN_UI_LARGE ? largeStrip : smallStrip) {}

void ExitButton::construct() {
    SkinButton::construct();
    timeLabel_ = make<ui::UiLabel>("", 0xffffff, UiConfig::getFontSize(14), TextAlign::center);
    addChild(timeLabel_);
    // The text goes in first, since setTimeRect() reads the label's height to centre it.
    setTime(0);
    setTimeRect(labelRect_);
}

void ExitButton::setTime(uint32_t seconds) {
    timeLabel_->setText(clockText(seconds));
}

void ExitButton::setTimeRect(const Rect& area) {
    labelRect_ = area;
    timeLabel_->setWidth(area.width);
    timeLabel_->setRoom(area.width);
    // In the small strip, 14 high from y = 53, a label 10 high starts at 55.
    timeLabel_->moveTo(area.x, area.y + ui::halved(area.height - timeLabel_->height()));
}

} // namespace widgets

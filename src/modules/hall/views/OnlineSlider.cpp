/*
 * Draws a skinned progress bar inside a track and lays marks over it where one part ends and the
 * next begins.
 */
#include "modules/hall/views/OnlineSlider.h"

#include "embedded/Embedded.h"
#include "ui/UiProgressBar.h"
#include "widgets/FittedImage.h"

namespace modules::hall {

constexpr double border = 6;

void OnlineSlider::construct() {
    UiPage::construct();
    place(add<Background>("SliderBg")).fill(area());
    const Area fill = area().inset(border);
    const auto bar = add<UiProgressBar>(skin("AwardSlider"), embedded::skinGrid(styledKey("AwardSlider")),
                                        fill.width, fill.height);
    bar->moveTo(fill.x, fill.y);
    bar->setProgress(0);
    bar_ = bar.get();
    // Marks stand only between parts, so five parts get four. markX answers in the parent's
    // coordinates, hence x() is taken off; taking off border as well centres the 12 wide mark on
    // the boundary.
    for (int32_t part = 1; part < parts_; ++part)
        add<FittedImage>(Area(markX(part) - x() - border, 0, 2 * border, getHeight()),
                         "uiIcon/SliderGap" + UiConfig::getStyle());
}

void OnlineSlider::setValue(double fraction) {
    bar_->setProgress(fraction);
}

double OnlineSlider::markX(int32_t part) const {
    // Parts have a whole width. A slider 312 wide with 5 parts has 300 inside its borders, so each
    // part takes 60 and part 2 begins at x() + 126.
    return x() + border + part * std::floor((getWidth() - 2 * border) / parts_);
}

} // namespace modules::hall

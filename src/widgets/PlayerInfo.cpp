/*
 * Combines a background, a level label and up to two bars that exist only once their size has been
 * set.
 */
#include "widgets/PlayerInfo.h"

#include "ui/UiUtils.h"

namespace widgets {

using namespace platform;

PlayerInfo::PlayerInfo(Ref<Bitmap> background, double levelSize)
    : background_(make<Picture>(std::move(background))),
      level_(make<ui::UiLabel>("1", 0xffffff, levelSize, TextAlign::center)) {}

void PlayerInfo::construct() {
    UiPage::construct();
    addChild(background_);
    addChild(level_);
}

void PlayerInfo::bgReverse() {
    // Mirroring makes the picture extend to the left of its x, so x moves right by the width: 100
    // wide at 0, it covers -100 to 0 and then 0 to 100 again.
    background_->setScaleX(-1);
    background_->setX(background_->x() + background_->width());
}

void PlayerInfo::setGrey(bool flag) {
    background_->setFilters(flag ? std::vector{ui::UiUtils::getMxFilter()} : std::vector<Filter>{});
}

void PlayerInfo::setBar1Size(double width, double height) {
    // A new size means a new bar, so the progress has to be set afterwards.
    ui::drop(bar1_);
    bar1_ = make<RedProgressBar>(width, height);
    addChild(bar1_);
}

void PlayerInfo::setBar2Size(double width, double height) {
    ui::drop(bar2_);
    bar2_ = make<BlueProgressBar>(width, height);
    addChild(bar2_);
}

void PlayerInfo::setBar1Progress(double fraction) {
    if (bar1_) bar1_->setProgress(fraction);
}

void PlayerInfo::setBar2Progress(double fraction) {
    if (bar2_) bar2_->setProgress(fraction);
}

void PlayerInfo::movePart(DisplayObject* part, double dx, double dy) {
    // Offsets count from the background's x, which is its right edge after bgReverse().
    if (part) part->moveTo(background_->x() + dx, background_->y() + dy);
}

} // namespace widgets

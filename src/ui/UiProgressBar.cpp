#include "ui/UiProgressBar.h"

#include "ui/Motion.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

UiProgressBar::UiProgressBar(Ref<Bitmap> picture, const Rect& grid, double width, double height)
    : bar_(make<NineSlice>(std::move(picture), grid)), firstWidth_(width), firstHeight_(height) {}

void UiProgressBar::construct() {
    UiPage::construct();
    addChild(bar_);
    addChild(mask_);
    bar_->setMask(mask_);
    resize(firstWidth_, firstHeight_);
}

void UiProgressBar::resize(double width, double height) {
    bar_->setWidth(width);
    bar_->setHeight(height);
    mask_->graphics().clear();
    mask_->graphics().beginFill(0);
    mask_->graphics().drawRect(0, 0, bar_->width(), bar_->height());
}

void UiProgressBar::setSize(double width, double height) {
    resize(width, height);
    if (!tweening_) mask_->setScaleX(progress_);
    placeTitle();
}

void UiProgressBar::setProgress(double fraction) {
    fraction = fraction > 1 ? 1 : fraction > 0 ? fraction : 0;
    progress_ = fraction;
    if (!isTween) {
        mask_->setScaleX(fraction);
        return;
    }
    tweening_ = true;
    glide(*mask_, 0.5, [&](Tween& tween) {
        tween.animate("scaleX", fraction);
        tween.setOnComplete({this, [this] {
                                 tweening_ = false;
                                 dispatch(events::COMPLETE);
                             }});
    });
}

void UiProgressBar::moveProgressBar(double x, double y) {
    bar_->moveTo(x, y);
    mask_->moveTo(x, y);
}

void UiProgressBar::setTitleFormat(double size, uint32_t colour, std::optional<TextAlign> align) {
    if (title_) title_->removeFromParent();
    title_ = make<UiLabel>("", colour, size, align);
    title_->setFilters(UiUtils::stroke()); // It lies partly on the bar and partly beside it.
    addChild(title_);
    placeTitle();
}

void UiProgressBar::setTitle(std::string_view text) {
    if (!title_) return;
    title_->setText(text);
    placeTitle();
}

void UiProgressBar::placeTitle() {
    if (!title_) return;
    title_->setWidth(bar_->width());
    if (bar_->height() < title_->height()) title_->setY(halved(bar_->height() - title_->height()));
}

void UiProgressBar::dispose(bool flag) {
    if (disposed()) return;
    juggler().removeTweens(mask_.get());
    UiPage::dispose(flag);
    if (title_) title_->dispose();
}

} // namespace ui

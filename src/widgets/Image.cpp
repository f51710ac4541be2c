/*
 * Loads pictures by address and reports the outcome through completeFun and faultFun, and runs an
 * animated figure inside a cell. A figure is handed over with setAnimationUnit() and starts with
 * activate(), which puts the cell on the juggler; from then on advanceTime() drives the unit, and
 * the unit's onUpdate leads back to placeUnit(). The cell owns its unit and disposes it when it is
 * replaced or cleared. The glowing line stacks two pictures, of which one is visible at a time.
 */
#include "widgets/Image.h"

#include "platform/animation/Juggler.h"

namespace widgets {

using namespace platform;

// Until the first success loaded_ is false, so the placeholder stays up while loading and also
// after a failure. The bitmap is set before completeFun runs, so the callback can measure it.
void Image::setUrl(const std::string& url) {
    if (loaded_) setBitmap(nullptr); // a picture that is loaded already comes at once
    source_.load(
        this, url,
        [this](const Ref<Bitmap>& picture) {
            loaded_ = true;
            setBitmap(picture);
            if (completeFun) completeFun();
        },
        [this] {
            if (faultFun) faultFun();
        });
}

void Image::clear() {
    setBitmap(nullptr);
    source_.drop();
}

// The callbacks are emptied so that what they captured is released with the picture. A second call
// returns at once.
void Image::dispose(bool flag) {
    if (disposed()) return;
    Picture::dispose(flag);
    completeFun = faultFun = nullptr;
    clear();
}

void ImageBtnIcon::construct() {
    UiPage::construct();
    addChild(image_);
}

AnimationIcon::AnimationIcon(uint32_t margin, Ref<Bitmap> normal, Ref<Bitmap> down, const Rect& grid,
                             bool noPress)
    : BaseIcon(margin, normal ? std::move(normal) : skin("SubBg20"), std::move(down), grid, noPress) {}

void AnimationIcon::construct() {
    BaseIcon::construct();
    stand_->setTouchable(false);
    stand_->setTouchChildren(false);
    addChild(stand_);
}

// The figure is placed at once and again on its first update, when placed_ turns true. Later
// frames don't move it, so a figure whose bounds change from frame to frame does not jitter.
void AnimationIcon::setAnimationUnit(Ref<engine::AnimationUnit> unit) {
    clearAnimation();
    unit_ = std::move(unit);
    if (!unit_) return;
    unit_->onUpdate = {this, [this] {
                           if (!std::exchange(placed_, true)) placeUnit();
                       }};
    stand_->addChild(unit_);
    placeUnit();
}

void AnimationIcon::activate(std::string_view action, int32_t direction, bool restart) {
    if (!unit_) return;
    juggler().add(this);
    unit_->play();
    unit_->activate(action, direction, restart);
}

void AnimationIcon::advanceTime(double) {
    if (unit_) unit_->update();
}

// The cell stays on the juggler; clearAnimation() is what takes it off.
void AnimationIcon::stopAnimation() {
    if (unit_) unit_->stop();
}

void AnimationIcon::clearAnimation() {
    placed_ = false;
    if (!unit_) return;
    stand_->removeChildren();
    juggler().remove(this);
    unit_->stop();
    unit_->dispose();
    unit_ = nullptr;
    animationType = 0;
}

// Before the first frame the new type is only stored, since the first update places the figure
// anyway.
void AnimationIcon::setLayoutType(uint32_t type) {
    layoutType_ = type;
    if (placed_) placeUnit();
}

void AnimationIcon::setOffsetPoint(Point offset) {
    offset_ = offset;
    placeUnit();
}

// Puts the edge, the middle or the corner of the frame where that of the cell is.
void AnimationIcon::placeUnit() {
    if (!unit_) return;
    const Rect frame = unit_->boundsIn(*stand_);
    // Types 1 to 9 become fractions of the free space: column 0, 0.5 or 1 from the left, row 1,
    // 0.5 or 0 from the top. LEFT_TOP is 7, so column is (6 % 3) / 2 = 0 and row is 1 - 2 / 2 = 0.
    const double column = double((layoutType_ - 1) % 3) / 2, row = 1 - double((layoutType_ - 1) / 3) / 2;
    // Subtracting frame.x cancels the figure's own origin. With a cell 80 wide, a frame 40 wide at
    // x -10 and column 0.5, the stand goes to 20 + 10 = 30, and the figure spans 20 to 60.
    stand_->moveTo((background_->width() - frame.width) * column - frame.x + offset_.x,
                   (background_->height() - frame.height) * row - frame.y + offset_.y);
}

void AnimationIcon::dispose(bool flag) {
    if (disposed()) return;
    clearAnimation();
    BaseIcon::dispose(flag);
}

void LineGlow::construct() {
    UiPage::construct();
    for (const auto& [image, id] : {std::pair{lit_, "10007"}, {dull_, "10008"}}) {
        addChild(image);
        // Set before setUrl(), because a picture that is loaded already completes at once. The
        // length can only be applied when there is a bitmap, so a line still loading picks up
        // length_ here.
        image->completeFun = [this, line = image.get()] { line->setWidth(length_); };
        image->setUrl(imageUrl(std::string("loadImage/") + id));
    }
    setGlowEnabled(false);
}

void LineGlow::setGlowEnabled(bool flag) {
    lit_->setVisible(flag);
    dull_->setVisible(!flag);
}

void LineGlow::setLength(double length) {
    length_ = length;
    for (const auto& image : {lit_, dull_})
        if (image->bitmap()) image->setWidth(length);
}

} // namespace widgets

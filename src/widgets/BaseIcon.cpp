/*
 * Runs an icon cell from request to finished picture. setIcon(url) empties the cell and starts a
 * load; arrived() then shows the picture, lays it out, applies the enabled state and tells the
 * subclass and the owner, in that order. Picture, lock, frame, glow and veil all take their place
 * from background_, so a change of size has to go through layoutIcon(). Frame and glow exclude
 * each other.
 */
#include "widgets/BaseIcon.h"

#include "config/UiConfig.h"
#include "ui/UiUtils.h"

namespace widgets {

using namespace platform;

static constexpr std::string_view colourFrames[] = {
    "", "ItemColorWhite", "ItemColorGreen", "ItemColorBlue", "ItemColorPurple", "ItemColorOrange"};
static constexpr int32_t glowEffect = 9000013;

BaseIcon::BaseIcon(uint32_t margin, Ref<Bitmap> normal, Ref<Bitmap> down, const Rect& grid, bool noPress)
    : UiIcon(normal ? std::move(normal) : skin("BagItemBgNormal"), std::move(down), grid, noPress),
      margins_(margin),
      lock_(make<Picture>(skin("LockIcon"))) {}

void BaseIcon::construct() {
    UiIcon::construct();
    lock_->setVisible(false);
    addChild(lock_);
    moveLockBmp();
}

void BaseIcon::setIcon(const std::string& url) {
    // Must precede the emptying below: without a bitmap setEnabled() merely notes the flag, and an
    // old veil would stay.
    setEnabled(true);
    UiIcon::setIcon(nullptr); // a picture that is loaded already comes at once
    source_.load(this, url, [this](const Ref<Bitmap>& picture) { arrived(picture); });
}

void BaseIcon::arrived(const Ref<Bitmap>& picture) {
    UiIcon::setIcon(picture);
    layoutIcon();
    // Catches up on a setEnabled(false) that came while the picture was loading and could only be
    // noted then.
    setEnabled(enabled_);
    onComplete();
    if (loadCompleteFun) loadCompleteFun();
}

void BaseIcon::layoutIcon() {
    moveIcon(background_->x() + margins_, background_->y() + margins_);
    // A cell of 64 with margin 4 leaves 56 for the picture. The call names UiIcon because this
    // class's own setIconSize() resizes the cell and comes back here, which would never end.
    UiIcon::setIconSize(background_->width() - 2 * margins_, background_->height() - 2 * margins_);
    moveLockBmp();
}

void BaseIcon::moveLockBmp() {
    // The lower left corner, 2 inside the cell's edges.
    lock_->moveTo(background_->x() + 2, background_->y() + background_->height() - lock_->height() - 2);
}

void BaseIcon::setColorFrame(int32_t quality) {
    // The table's size is cast to a signed type so that a negative quality compares as negative;
    // it then counts as 0 below. Qualities 0 to 5 take this branch, 6 and above the glow.
    if (quality < int32_t(std::size(colourFrames))) {
        ui::drop(frameEffect_);
        if (!frame_) {
            frame_ = make<Picture>();
            addChild(frame_);
        }
        frame_->setBitmap(skin(colourFrames[std::max(quality, 0)]));
        frame_->setWidth(background_->width());
        frame_->setHeight(background_->height());
        frame_->moveTo(background_->x(), background_->y());
        return;
    }
    ui::drop(frame_);
    // A glow that is there already is kept and only scaled, placed and started again.
    if (!frameEffect_) frameEffect_ = make<BaseEffect>(glowEffect, Point{}, 6, -1, 0, 0);
    const double scale = config::UiConfig::isLarge() ? 1.25 : 0.875;
    frameEffect_->setScaleX(scale);
    frameEffect_->setScaleY(scale);
    frameEffect_->moveTo(background_->x(), background_->y());
    addChild(frameEffect_);
    frameEffect_->play();
}

// The flag is not stored: it acts on the frame or glow that exists now, not on one made later.
void BaseIcon::setColorFrameFlag(bool flag) {
    if (frame_) frame_->setVisible(flag);
    if (frameEffect_) frameEffect_->setVisible(flag);
}

void BaseIcon::setEnabled(bool flag) {
    enabled_ = flag;
    if (!getIcon().bitmap()) return; // when the picture has come
    if (flag) return ui::drop(veil_);
    if (!veil_) veil_ = make<Background>("DisableItemSkin");
    veil_->setWidth(background_->width());
    veil_->setHeight(background_->height());
    veil_->moveTo(background_->x(), background_->y());
    addChild(veil_);
}

void BaseIcon::setSize(double width, double height) {
    setBgSize(width, height);
    layoutIcon();
}

void BaseIcon::setIconSize(double width, double height) {
    // The reverse of the sum in layoutIcon(): with margin 4, asking for 56 makes a cell of 64,
    // whose picture is 56 again.
    setSize(width + 2 * margins_, height + 2 * margins_);
}

void BaseIcon::clear() {
    UiIcon::clear();
    source_.drop();
    loadCompleteFun = nullptr;
    ui::drop(frame_);
    ui::drop(frameEffect_);
    ui::drop(veil_);
    setLock(false);
}

} // namespace widgets

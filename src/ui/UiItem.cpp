/*
 * Runs the press cycle of a cell. SELECTED shows the down skin and calls the selected() hook;
 * CANCEL_SELECTED brings the normal skin back unless the cell has been marked as selected
 * meanwhile. A plain cell waits for others to raise these events, while UiIcon raises them itself
 * from the input events.
 */
#include "ui/UiItem.h"

#include "ui/Input.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

void UiItem::construct() {
    UiPage::construct();
    if (normalSkin_) {
        bgWidth_ = normalSkin_->width();
        bgHeight_ = normalSkin_->height();
    }
    setTouchChildren(false);
    on(SELECTED, this, &UiItem::selectedHandler);
    initUi();
}

void UiItem::initUi() {
    background_ = make<NineSlice>(normalSkin_, grid_);
    // Index 0 keeps the background behind children that were added earlier.
    if (normalSkin_) addChildAt(background_, 0);
}

void UiItem::clear() {
    index_ = 0;
    data_ = 0;
}

void UiItem::setBgSize(double width, double height) {
    bgWidth_ = width;
    bgHeight_ = height;
    updateSize();
}

void UiItem::updateSize() {
    // There is no background before initUi() and after dispose(); the size is still stored then,
    // and area() reports it.
    if (!background_) return;
    if (bgWidth_ > 0) background_->setWidth(bgWidth_);
    if (bgHeight_ > 0) background_->setHeight(bgHeight_);
}

void UiItem::setBgSkin(Ref<Bitmap> skin) {
    if (!skin || !background_) return;
    background_->setBitmap(std::move(skin));
    updateSize();
}

void UiItem::setIsSelected(bool flag) {
    selected_ = flag;
    setBgSkin(flag ? downSkin_ : normalSkin_);
    // Undoes the block that a list puts on its selected cell.
    if (!flag) setTouchable(true);
}

void UiItem::selectedHandler() {
    // After the listeners that a list has put here: it says first whether the cell stays selected.
    on(CANCEL_SELECTED, this, &UiItem::cancelSelectedHandler);
    setBgSkin(downSkin_);
    selected();
}

void UiItem::cancelSelectedHandler() {
    if (!selected_) setBgSkin(normalSkin_);
    off(CANCEL_SELECTED, this, &UiItem::cancelSelectedHandler);
}

void UiItem::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    clear();
    background_ = nullptr;
    normalSkin_ = downSkin_ = nullptr;
}

void UiIcon::construct() {
    UiItem::construct();
    addChild(icon_);
    if (!noPress_) on(Input::press(), this, &UiIcon::mouseDownHandler);
}

void UiIcon::setIconSize(double width, double height) {
    icon_->setWidth(width);
    icon_->setHeight(height);
}

void UiIcon::moveIconToCenter() {
    moveIcon(halved(width() - icon_->width()), halved(height() - icon_->height()));
}

void UiIcon::clear() {
    UiItem::clear();
    icon_->setBitmap(nullptr);
}

void UiIcon::mouseDownHandler() {
    dispatch(SELECTED);
    // Release and out both end the press. Whichever comes first removes both listeners, so a press
    // ends once.
    on(Input::release(), this, &UiIcon::mouseUpHandler);
    on(Input::out(), this, &UiIcon::mouseUpHandler);
}

void UiIcon::mouseUpHandler() {
    off(Input::release(), this, &UiIcon::mouseUpHandler);
    off(Input::out(), this, &UiIcon::mouseUpHandler);
    // A lost press must not count as a tap, so CANCEL_SELECTED is not raised and a list selects
    // nothing.
    if (Input::lost()) return cancelSelectedHandler(); // only looks as before
    dispatch(CANCEL_SELECTED);
}

} // namespace ui

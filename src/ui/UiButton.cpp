/*
 * Changes the picture of one skin as presses come and go, and raises the click when a press ends.
 * While the button is enabled it listens for presses; a press adds listeners for release and for
 * leaving, and whichever comes first removes both. Changes of label, skin or size go through
 * updateSize(), which fits skin and label to each other.
 */
#include "ui/UiButton.h"

#include "ui/Input.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

UiButton::UiButton(Skin normal, Skin down, Skin disabled, std::optional<std::string> label, uint32_t colour,
                   double size, const Rect& grid)
    : normalSkin_(std::move(normal)),
      downSkin_(std::move(down)),
      disabledSkin_(std::move(disabled)),
      labelColor_(colour),
      labelSize_(size),
      grid_(grid),
      firstLabel_(std::move(label)) {}

void UiButton::construct() {
    UiPage::construct();
    skin_->setGrid(grid_);
    skin_->setBitmap(normalSkin_);
    addChild(skin_);
    initLabel();
    react(true);
}

void UiButton::initLabel() {
    if (!firstLabel_) return;
    label_ = makeLabel(*firstLabel_);
    // Used up here, so a second call makes no second label.
    firstLabel_.reset();
    addChild(label_);
    updateSize();
}

Ref<UiLabel> UiButton::makeLabel(const std::string& text) {
    return make<UiLabel>(text, labelColor_, labelSize_);
}

void UiButton::react(bool flag) {
    if (flag) {
        on(Input::press(), this, &UiButton::mouseDownHandler);
        on(UiItem::SELECTED, this, &UiButton::selectedHandler);
    } else {
        off(Input::press(), this, &UiButton::mouseDownHandler);
        off(UiItem::SELECTED, this, &UiButton::selectedHandler);
    }
}

void UiButton::updateSize() {
    if (label_ && autoSize_) {
        Point inset = grid_.empty() ? Point{double(posX_), double(posY_)} : Point{grid_.x, grid_.y};
        if (!skin_->bitmap()) inset = {}; // a bare text has no borders to keep away from
        label_->moveTo(inset.x, inset.y);
        // The left and top borders count for both sides: with a grid at (10, 8), a label of 60 by
        // 20 gives a skin of 80 by 36.
        width_ = label_->width() + 2 * inset.x;
        height_ = label_->height() + 2 * inset.y;
    }
    if (width_ > 0 && height_ > 0) {
        skin_->setWidth(width_);
        skin_->setHeight(height_);
    }
    // With auto-size and a grid the label already stands at its inset; otherwise it is centred on
    // the skin, whose size has to be set by now.
    if (!label_ || !skin_->bitmap() || (autoSize_ && !grid_.empty())) return;
    label_->moveTo(halved(skin_->width() - label_->width()), halved(skin_->height() - label_->height()));
}

void UiButton::setTurnX(double value) {
    const double width = skin_->width();
    skin_->setScaleX(value);
    // A scale of -1 draws to the left of the origin, so the skin moves right by the width measured
    // before mirroring.
    skin_->setX(value == -1 ? width : 0);
}

void UiButton::setStyle(std::string_view name, Skin skin) {
    if (name == NORMAL_SKIN)
        normalSkin_ = std::move(skin);
    else if (name == DOWN_SKIN)
        downSkin_ = std::move(skin);
    else if (name == DISABLED_SKIN)
        disabledSkin_ = std::move(skin);
}

void UiButton::setLabel(std::string_view markup) {
    if (!label_) return;
    label_->setHtmlText(markup);
    updateSize();
}

void UiButton::setLabelColor(uint32_t rgb) {
    if (label_) label_->setTextColor(rgb);
}

void UiButton::setIsAutoSize(bool flag) {
    autoSize_ = flag;
    updateSize();
}

void UiButton::setSize(double width, double height) {
    width_ = toInt(width);
    height_ = toInt(height);
    updateSize();
}

void UiButton::setRoom(double width) {
    if (!label_) return;
    // The label's x is its inset: a room of 200 with a label at 10 leaves 180 for the text.
    label_->setRoom(width - 2 * label_->x());
    updateSize();
}

void UiButton::setSkin(Skin skin) {
    if (!skin) return;
    skin_->setBitmap(std::move(skin));
    updateSize();
}

void UiButton::setEnabled(bool flag) {
    enabled_ = flag;
    setTouchable(flag);
    react(flag);
    if (!flag)
        setSkin(disabledSkin_);
    else if (disabledSkin_)
        normal();
    setLabelColor(flag ? labelColor_ : disabledTextColor_);
}

// Uses the data of the nearest cell around the button if no subject is set, and 0 outside a cell.
uint32_t UiButton::about() const {
    if (subject) return subject();
    for (const Container* around = parent(); around; around = around->parent())
        if (const auto* const cell = dynamic_cast<const UiItem*>(around)) return cell->data();
    return 0;
}

void UiButton::click() {
    constexpr int64_t interval = 300;
    // Shared by all buttons, since the two taps may hit different ones. The weak handle lets a
    // button vanish in between; the next click then passes.
    static struct {
        Weak<UiButton> button;
        uint32_t about;
        Rect area;
        int64_t time;
    } last;
    const uint32_t now = about();
    const int64_t time = platform::clock().now();
    const Rect area = shownArea();
    const Ref<UiButton> before = last.button.lock();
    const bool isOther = before && (before != this || last.about != now);
    const bool isQuick = time - last.time < interval;
    // The pointer has to lie where both buttons overlap. A dropped click is not noted, so the 300
    // milliseconds run from the last one raised. Repeated taps on the same button for the same
    // subject pass.
    if (isOther && isQuick && area.intersected(last.area).contains(runtime().stage().pointer())) return;
    last = {this, now, area, time};
    dispatch(CLICKED);
}

void UiButton::mouseDownHandler() {
    // A cell may be given other data while the finger is down; mouseUpHandler() then raises no
    // click.
    pressedFor_ = about();
    setSkin(downSkin_);
    on(Input::release(), this, &UiButton::mouseUpHandler);
    on(Input::out(), this, &UiButton::mouseUpHandler);
}

void UiButton::mouseUpHandler() {
    off(Input::release(), this, &UiButton::mouseUpHandler);
    off(Input::out(), this, &UiButton::mouseUpHandler);
    // The look is restored before the click, so that a skin set by the handler stays.
    endLook();
    if (enabled_ && !Input::lost() && about() == pressedFor_) click();
}

void UiButton::selectedHandler() {
    setSkin(downSkin_);
    on(UiItem::CANCEL_SELECTED, this, &UiButton::cancelSelectedHandler);
}

void UiButton::cancelSelectedHandler() {
    off(UiItem::CANCEL_SELECTED, this, &UiButton::cancelSelectedHandler);
    endLook();
}

void UiButton::endLook() {
    // Disabled meanwhile, it looks so already, if it has a skin for that.
    if (enabled_ || !disabledSkin_) normal();
}

void UiButton::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    // Set directly, because setSkin() ignores null.
    skin_->setBitmap(nullptr);
    normalSkin_ = downSkin_ = disabledSkin_ = nullptr;
}

} // namespace ui

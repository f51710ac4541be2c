/*
 * Buttons and labels that carry a picture, an underlined link or a bitmap caption in place of
 * plain text. Their parts exist from construction on and are put on the display list in
 * construct(); the layout is then measured from the parts themselves, so it has to be worked out
 * after they have their content.
 */
#include "ui/UiButtonVariants.h"

#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

UiIconButton::UiIconButton(Skin normal, Skin down, Skin disabled, Skin icon, const Rect& grid)
    : UiButton(std::move(normal), std::move(down), std::move(disabled), std::nullopt, 0xFFFFFF, 24, grid),
      icon_(make<Picture>(std::move(icon))) {}

void UiIconButton::construct() {
    UiButton::construct();
    addChild(icon_);
}

// Scales the picture to leave 4 units above and below, and the width to leave 8 at each side. With
// a height of 48, a picture 80 high gets scale 0.5 and becomes 40 high. A picture without height
// is not scaled, which avoids dividing by zero.
void UiIconButton::setBgHeight(double height) {
    height_ = height;
    if (icon_->height() > 0) {
        const double scale = (height - 8) / icon_->height();
        icon_->setScaleX(icon_->scaleX() * scale);
        icon_->setScaleY(icon_->scaleY() * scale);
    }
    width_ = icon_->width() + 16;
    icon_->moveTo(halved(width_ - icon_->width()), halved(height_ - icon_->height()));
    updateSize();
}

void UiIconButton::updateSize() {
    if (grid_.empty() || width_ <= 0) return; // a plain skin keeps its size
    skin_->setWidth(width_);
    skin_->setHeight(height_);
}

Ref<UiLabel> UiLinkButton::makeLabel(const std::string& text) {
    return make<UiLinkLabel>(text, labelColor_, labelSize_);
}

UiIconLinkButton::UiIconLinkButton(UiButton::Skin icon, UiButton::Skin normal, UiButton::Skin down,
                                   std::optional<std::string> label, uint32_t colour, double size,
                                   const Rect& grid)
    : icon_(make<Picture>(std::move(icon))),
      link_(make<UiLinkButton>(std::move(normal), std::move(down), std::move(label), colour, size, grid)) {}

void UiIconLinkButton::construct() {
    UiPage::construct();
    addChild(icon_);
    addChild(link_);
    // The picture becomes a square as high as the link: with a link 30 high it is 30 by 30, and
    // the link starts 35 to the right of the picture's x.
    icon_->setWidth(link_->height());
    icon_->setHeight(link_->height());
    link_->setX(icon_->x() + icon_->width() + 5);
    link_->on(UiButton::CLICKED, this, [this](Event&) { dispatch(UiButton::CLICKED); });
}

void UiBitmapTextButton::construct() {
    UiButton::construct();
    addChild(caption_);
}

void UiBitmapTextButton::setBitmapLabel(Skin caption) {
    caption_->setBitmap(std::move(caption));
    // moveLabel() adds to the present position, which is how an earlier offset survives. A caption
    // 60 wide on a skin 100 wide moves 20 to the right.
    moveLabel(halved(skin_->width() - caption_->width()), halved(skin_->height() - caption_->height()));
}

UiIconLabel::UiIconLabel(UiButton::Skin icon, double size, uint32_t colour, bool iconFirst)
    : icon_(make<Picture>(std::move(icon))), label_(make<UiLabel>("", colour, size)), iconFirst_(iconFirst) {}

void UiIconLabel::construct() {
    UiPage::construct();
    addChild(icon_);
    addChild(label_);
    placeParts();
}

// Moves whichever part stands second. With the picture second its x depends on the text, so a
// label 50 wide puts it at 52, and setLabel() has to run this again.
void UiIconLabel::placeParts() {
    if (iconFirst_)
        label_->setX(icon_->width() + 2);
    else
        icon_->setX(label_->width() + 2);
}

void UiIconLabel::setLabel(std::string_view text) {
    label_->setText(text);
    placeParts();
}

} // namespace ui

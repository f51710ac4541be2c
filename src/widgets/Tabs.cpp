/*
 * Sets up tab buttons from skin keys, label colours and badges, most of it by passing arguments up
 * to the base classes. BlueTabButton4 alone adds a part of its own, a glow that follows the skin's
 * size and the selection.
 */
#include "widgets/Tabs.h"

#include "embedded/Embedded.h"
#include "widgets/Background.h"
#include "widgets/Buttons.h"

namespace widgets {

using namespace platform;

// The stretching grid is looked up for the normal skin and is the only one handed on, so the three
// skins of a set need to suit it.
SkinTabButton::SkinTabButton(const Skins& skins, std::optional<std::string> label, double size,
                             uint32_t colour)
    : UiTabButton(skin(skins.normal), skin(skins.down), nullptr, skin(skins.selected), std::move(label),
                  colour, size, embedded::skinGrid(skins.normal)) {}

BlueTabButton1::BlueTabButton1(std::optional<std::string> label, double size)
    : Badged(make<Badge>(0), Skins{"BlueNormalSkin1", "BlueDownSkin1", "BlueDownSkin1"}, std::move(label),
             size, 0xa9ffc6) {
    setLabelSelectColor(0xffebb0);
}

BlueTabButton4::BlueTabButton4(std::optional<std::string> label, double size, uint32_t colour)
    : Badged(make<Badge>(), Skins{"BlueDownSkin4", "BlueDownSkin4", "BlueNormalSkin4"}, std::move(label),
             size, colour) {}

void BlueTabButton4::construct() {
    Badged::construct();
    glow_ = make<Picture>(skin("SubBg29"));
    glow_->setRotation(180);
    // Right above the skin, so that the glow covers the background but stays below what the skin
    // had above it, such as the label.
    addChildAt(glow_, getChildIndex(skin_.get()) + 1);
    updateSize();
}

void BlueTabButton4::updateSize() {
    Badged::updateSize();
    // The size can be updated before construct() has made the glow; construct() therefore calls
    // this again at its end.
    if (!glow_) return;
    glow_->setWidth(skin_->width() - 10);
    // Turned by 180 degrees, the picture extends to the left and upwards from its position. On a
    // skin of 100 by 40 it is 90 wide with its corner at (95, 37), which leaves 5 pixels free at
    // each side and 3 below.
    glow_->moveTo(skin_->width() - 5, skin_->height() - 3); // its corner, turned
}

// Needs the glow, so construct() has to come first.
void BlueTabButton4::setSelected(bool flag) {
    Badged::setSelected(flag);
    glow_->setVisible(flag);
}

YellowTabButton::YellowTabButton(std::optional<std::string> label, double size, uint32_t colour)
    : SkinTabButton({"YellowBtnNormal", "YellowBtnDown", "YellowBtnDown"}, std::move(label), size, colour) {
    grid_ = {5, 4, 68, 27}; // a tab keeps its text closer to the border than a button
}

void YellowIconTabButton::construct() {
    YellowTabButton::construct();
    addLabelIcon(*this, icon_, labelSize_, 6);
}

UINumTabButton::UINumTabButton(Skin normal, Skin down, int32_t badge, Skin selected,
                               std::optional<std::string> label, uint32_t colour, double size,
                               const Rect& grid)
    : Badged(make<Badge>(), std::move(normal), std::move(down), nullptr, std::move(selected),
             std::move(label), colour, size, grid) {
    badge_->setNumId(badge);
}

} // namespace widgets

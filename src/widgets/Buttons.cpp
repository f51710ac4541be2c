/*
 * Turns skin keys into ready-made buttons. Most constructors just look up the bitmaps and the
 * scaling grid and pass them to a base class of the ui library. What depends on a button's
 * finished size or parts, such as a label icon, a touch area or a shifted caption, waits for
 * construct() and runs after the base's own.
 */
#include "widgets/Buttons.h"

#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace widgets {

using config::UiConfig;
using namespace ui;

// One grid, found under the styled key of the normal skin, serves all states, so the skins of a
// button must be cut alike.
SkinButton::SkinButton(const Skins& skins, std::optional<std::string> label, double size, uint32_t colour)
    : UiButton(skin(skins.normal), skin(skins.down), skin(skins.disabled), std::move(label), colour, size,
               embedded::skinGrid(styledKey(skins.normal))) {}

YellowButton::YellowButton(std::optional<std::string> label, double size)
    : SkinButton({"YellowBtnNormal", "YellowBtnDown", "BtnDisabled"}, std::move(label), size) {}

void addLabelIcon(UiButton& button, const platform::Ref<platform::Picture>& icon, double textSize,
                  double indent) {
    // Setting the height changes scaleY, which the next line copies to keep the proportions. A
    // picture 40 high before a text of size 24 is scaled to 0.6 both ways; one 16 high keeps its
    // size. The order of the three steps matters, as centring needs the final height.
    icon->setHeight(std::min(icon->height(), textSize)); // the room before the text shrinks with it
    icon->setScaleX(icon->scaleY());
    icon->moveTo(indent, halved(button.height() - icon->height()));
    button.addChild(icon);
}

void YellowIconButton::construct() {
    YellowButton::construct();
    addLabelIcon(*this, icon_, labelSize_, 12);
}

void CloseButton::construct() {
    SkinButton::construct();
    setName("closeButton");
    const double side = UiConfig::isLarge() ? 76 : 64;
    const auto area = UiUtils::getShapeRect(side, side, 0, 0);
    // Centres the area on the button: with side 64 and a skin 40 wide it starts at -12 and reaches
    // 12 beyond either edge. width() and height() are overridden to give the skin's measures, so
    // the area does not enlarge the button for those who lay it out.
    area->moveTo(-halved(side - width()), -halved(side - height()));
    // Index 0 puts the area beneath the button's other children.
    addChildAt(area, 0);
}

MapButton::MapButton(const Skins& skins, std::string label, uint32_t designSize)
    : SkinButton(skins, std::move(label), UiConfig::getFontSize(designSize)) {}

LoginButton1::LoginButton1(std::string_view normal, std::string_view down)
    : UiBitmapTextButton(skin(normal), skin(down)) {}

void LoginButton1::construct() {
    UiBitmapTextButton::construct();
    moveLabel(-2, -5); // the plate has a thicker lower edge
}

LinkLabelButton::LinkLabelButton(std::optional<std::string> label, uint32_t colour, double size)
    : UiLinkButton(skin("LinkButtonNormal"), nullptr, std::move(label), colour, size) {
    posX_ = posY_ = 0;
}

TaskLinkButton::TaskLinkButton(UiButton::Skin icon, std::optional<std::string> label, uint32_t colour,
                               double size)
    : UiIconLinkButton(std::move(icon), skin("YellowBtnNormal"), skin("YellowBtnDown"), std::move(label),
                       colour, size, embedded::skinGrid("YellowBtnNormal")) {}

BlueRoundIconButton::BlueRoundIconButton()
    : UiIcon(skin("CommonRoundBtn1Normal"), skin("CommonRoundBtn1Down")) {}

void BlueRoundIconButton::setIcon(platform::Ref<platform::Bitmap> icon) {
    UiIcon::setIcon(std::move(icon));
    // Done for every new icon, as its size may differ from the last one's.
    moveIconToCenter();
}

ArrowCombobox::ArrowCombobox(std::vector<platform::Ref<UiTabButton>> entries, uint32_t direction)
    : UiComboboxIcon(std::move(entries), skin("Arrow3"), direction) {}

} // namespace widgets

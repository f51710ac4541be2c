#include "widgets/Buttons.h"

#include "config/UiConfig.h"
#include "embedded/Embedded.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace widgets {

using config::UiConfig;
using ui::UiButton;

YellowButton::YellowButton(std::optional<std::string> label, double size)
    : UiButton(skin("YellowBtnNormal"), skin("YellowBtnDown"), skin("BtnDisabled"), std::move(label),
               0xffffff, size, embedded::skinGrid("YellowBtnNormal")) {}

RedButton::RedButton(std::optional<std::string> label, double size)
    : UiButton(skin("RedNormalSkin"), skin("RedDownSkin"), skin("BtnDisabled"), std::move(label), 0xffffff,
               size, embedded::skinGrid("RedNormalSkin")) {}

CloseButton::CloseButton() : UiButton(skin("CloseBtnNormal"), skin("CloseBtnDown")) {}

void CloseButton::construct() {
    UiButton::construct();
    const double side = UiConfig::getStyle() == UiConfig::MAIN_UI_LARGE ? 76 : 64;
    const auto area = ui::UiUtils::getShapeRect(side, side, 0, 0);
    area->moveTo((width() - side) / 2, (height() - side) / 2);
    addChildAt(area, 0);
}

} // namespace widgets

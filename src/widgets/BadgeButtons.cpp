/*
 * Pairs button classes with a badge at a place that suits them. The constructors make the Badge
 * and hand it to Badged, which keeps it and forwards the other arguments to the button. Counting
 * then goes on inside the badge; what is left to do here is to place it anew after a resize.
 */
#include "widgets/BadgeButtons.h"

namespace widgets {

using namespace platform;

static constexpr double badgeTop = 5;

UiNumButton::UiNumButton(Skin normal, Skin down, Skin disabled, std::optional<std::string> label,
                         uint32_t colour, double size, const Rect& grid)
    : Badged(make<Badge>(Badge::END, badgeTop), std::move(normal), std::move(down), std::move(disabled),
             std::move(label), colour, size, grid) {}

void UiNumButton::updateSize() {
    Badged::updateSize();
    // Comes after the base's resize, since place() reads the button's width. Before the badge has
    // been added it has no parent, and the call does nothing.
    badge_->place();
}

// The negative top lets the badge begin 5 above the button's upper edge.
ChatButton::ChatButton() : Badged(make<Badge>(Badge::END, -badgeTop), Skins{"ChatNormal", "ChatDown"}) {}

TaskDetailBtn::TaskDetailBtn()
    : Badged(make<Badge>(0.7, badgeTop), Skins{"TaskDetailBtnNormal", "TaskDetailBtnDown"}) {}

UiSwitchIconButtonNum::UiSwitchIconButtonNum(Skin normal, Skin down, Skin firstIcon, Skin lastIcon,
                                             const Rect& grid)
    : Badged(make<Badge>(Badge::END, badgeTop), std::move(normal), std::move(down), std::move(firstIcon),
             std::move(lastIcon), grid) {}

} // namespace widgets

#include "ui/TapShield.h"

#include "platform/core/Clock.h"
#include "ui/UiUtils.h"

namespace ui {

void shieldFromTaps(platform::Container& container, double width, double height, int64_t milliseconds) {
    const auto shield = UiUtils::getBaseSpriteRec(width, height, 0, 0);
    container.addChild(shield);
    platform::clock().after(milliseconds, &container, [shield] { shield->removeFromParent(); });
}

} // namespace ui

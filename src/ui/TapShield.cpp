/*
 * Lays a sprite over an area as the container's newest child and takes it away again when a timer
 * runs out.
 */
#include "ui/TapShield.h"

#include "platform/core/Clock.h"
#include "ui/UiUtils.h"

namespace ui {

void shieldFromTaps(platform::Container& container, const platform::Rect& area, int64_t milliseconds) {
    const auto shield = UiUtils::getBaseSpriteRec(area.width, area.height, 0, 0);
    shield->moveTo(area.x, area.y);
    container.addChild(shield);
    platform::clock().after(milliseconds, &container, [shield] { shield->removeFromParent(); });
}

} // namespace ui

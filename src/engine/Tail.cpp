/*
 * Copies the bounds and bitmap of a unit, joins the juggler on reaching the stage and leaves it
 * once faded.
 */
#include "engine/Tail.h"

#include "platform/animation/Juggler.h"

namespace engine {

using namespace platform;

Ref<Tail> Tail::create(const GameUnit& unit, Point owner) {
    auto tail = make<Tail>();
    tail->bounds_ = unit.bounds();
    tail->setCurrentBitmapData(Ref<Bitmap>(unit.bitmap()), unit.mirrored());
    tail->setX(owner.x + unit.x());
    tail->setY(owner.y + unit.y());
    return tail;
}

void Tail::onStageChanged(bool onStage) {
    if (onStage) juggler().add(this);
}

void Tail::advanceTime(double) {
    if (!rate_.hasArrival()) return;
    // From an alpha of 1 the steps give 0.7, 0.4 and 0.1; the fourth ends it.
    setAlpha(alpha() - 0.3);
    if (alpha() <= 0) juggler().remove(this, true);
}

void Tail::dispose(bool flag) {
    if (disposed()) return;
    GameUnit::dispose(flag);
    removeFromParent();
}

} // namespace engine

/*
 * Adds to the animated unit what a figure's body needs: its model's offset, a fixed placeholder
 * and a report when the current action has no sheet.
 */
#include "engine/Body.h"

#include "config/Pools.h"
#include "config/StaticRecords.h"
#include "engine/Actions.h"

namespace engine {

void Body::construct() {
    AnimationUnit::construct();
    setDefault();
}

void Body::setDefault() {
    setCurrentBitmapData(nullptr);
    bounds_ = {-1, -1, 1, 1};
    place(-1, -1);
}

void Body::moveTo(double x, double y) {
    const config::ModelInfoVo* model = config::Pools::staticData().modelInfo.find(id());
    AnimationUnit::moveTo(x + (model ? model->offsetX : 0), y + (model ? model->offsetY : 0));
}

void Body::shouDeath(int dir) {
    // update() advances before it draws, so the first picture is frame 4.
    activate(Actions::DEAD, dir, true, 3);
}

void Body::changeSkin(int skin) {
    if (skin != 0 && skin != id()) changeId(skin);
}

void Body::onLoadFault(const std::string& message) {
    AnimationUnit::onLoadFault(message);
    // A failed sheet of an action left meanwhile raises nothing.
    if (isMissing()) loadFault();
}

} // namespace engine

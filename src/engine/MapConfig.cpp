#include "engine/MapConfig.h"

#include "engine/IsoUtils.h"
#include "platform/core/Numbers.h"

namespace engine {

using platform::Point;

Point MapConfig::pointOf(Cell cell) const {
    return IsoUtils::isoToScreen({double(cell.x), double(cell.y)}, mapOffset);
}

Cell MapConfig::cellAt(Point place) const {
    const Point cell = IsoUtils::screenToIso(place, mapOffset);
    return {platform::toInt(cell.x), platform::toInt(cell.y)};
}

bool MapConfig::checkIsPass(double x, double y) const {
    const Cell cell = cellAt({x, y});
    return isPass(cell.x, cell.y);
}

bool MapConfig::isPassAToB(int ax, int ay, int bx, int by, double step) const {
    if (!(step > 0)) return false;
    Point at{double(ax), double(ay)};
    const Point to{double(bx), double(by)}, way = Vector2::moveIncrement(at, to, platform::toInt(step));
    const double length = platform::distance(at, to);
    for (double walked = 0; walked < length; walked += step) {
        at = at + way;
        if (!checkIsPass(at.x, at.y)) return false;
    }
    return true;
}

} // namespace engine

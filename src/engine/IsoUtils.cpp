#include "engine/IsoUtils.h"

#include "config/Config.h"
#include "platform/core/Numbers.h"

namespace engine {

using config::Config;
using platform::Point;
using platform::toInt;

Point IsoUtils::isoToScreen(Point cell, Point origin) {
    const double dx = toInt(cell.x - origin.x), dy = toInt(cell.y - origin.y);
    return {(dx + dy) * Config::TILEWIDTH / 2, (dx - dy) * Config::TILEHEIGHT / 2};
}

Point IsoUtils::screenToIso(Point pixel, Point origin) {
    int a = toInt(pixel.x - 2 * pixel.y);
    if (a < 0) a -= Config::TILEWIDTH;
    const int b = toInt(2 * pixel.y + pixel.x);
    const int i = (b + Config::TILEHEIGHT) / Config::TILEWIDTH;
    const int j = (a + Config::TILEHEIGHT) / Config::TILEWIDTH;
    return {origin.x + i, origin.y + j};
}

} // namespace engine

/*
 * Chooses a logical stage from the screen's proportions and derives the scale and offsets that
 * convert pixels to stage units. calcResize() has to run before fit(), which divides by its
 * results.
 */
#include "ui/Resize.h"

#include <algorithm>
#include <cmath>

namespace ui {

void Resize::calcResize(int32_t width, int32_t height) {
    needScale = width > 1900;
    scaleWidth = width;
    scaleHeight = height;
    scaleX = scaleY = 1;
    offsetX = offsetY = 0;
    if (!needScale) return;
    const double ratio = static_cast<double>(width) / height;
    // 1920 by 1080 has a ratio of 1.78 and gets 960 by 540 at scale 2.
    const auto& stage = ratio > 1.6 ? scaleParam1 : ratio < 1.6 ? scaleParam2 : scaleParam3;
    scaleWidth = stage[0];
    scaleHeight = stage[1];
    scaleX = static_cast<double>(width) / scaleWidth;
    scaleY = static_cast<double>(height) / scaleHeight;
}

void Resize::fit(int32_t width, int32_t height) {
    if (width <= 0 || height <= 0) return; // a scale of 0 would lose the proportions
    needScale = true;
    const double stretch = scaleY / scaleX;
    // After that start, a window of 1600 by 1080 gets a scale of 1.67 and an offsetY of 90.
    scaleX = std::min(static_cast<double>(width) / scaleWidth, height / (scaleHeight * stretch));
    scaleY = scaleX * stretch;
    offsetX = std::round((width - scaleWidth * scaleX) / 2);
    offsetY = std::round((height - scaleHeight * scaleY) / 2);
}

platform::Point& Resize::getStagePoint(platform::Point& point) {
    point = {getStageX(point.x), getStageY(point.y)};
    return point;
}

} // namespace ui

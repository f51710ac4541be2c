#include "ui/Resize.h"

namespace ui {

void Resize::calcResize(int32_t width, int32_t height) {
    needScale = width > 1900;
    scaleWidth = width;
    scaleHeight = height;
    scaleX = scaleY = 1;
    if (!needScale) return;
    const double ratio = static_cast<double>(width) / height;
    const auto& stage = ratio > 1.6 ? scaleParam1 : ratio < 1.6 ? scaleParam2 : scaleParam3;
    scaleWidth = stage[0];
    scaleHeight = stage[1];
    fit(width, height);
}

void Resize::fit(int32_t width, int32_t height) {
    needScale = true;
    scaleX = static_cast<double>(width) / scaleWidth;
    scaleY = static_cast<double>(height) / scaleHeight;
}

platform::Point& Resize::getStagePoint(platform::Point& point) {
    point = {getStageX(point.x), getStageY(point.y)};
    return point;
}

} // namespace ui

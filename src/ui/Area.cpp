/*
 * Divides rectangles for layout. A cut returns the strip and shrinks the area it is called on, so
 * the order of cuts decides who gets the room. Strips have whole sizes, and what remains never
 * becomes negative.
 */
#include "ui/Area.h"

#include "ui/UiPage.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

namespace {

// Takes a strip and a gap off a length, which never becomes negative. Returns the size of the strip.
double shorten(double& length, double size, double gap) {
    // From 100, a strip of 30.6 with a gap of 5 takes 30 and leaves 65. From 20 it takes all 20
    // and leaves 0.
    const double strip = std::min(std::floor(size), length);
    length = std::max(length - strip - gap, 0.0);
    return strip;
}

} // namespace

Area::Area(const DisplayObject& widget) {
    const auto* const page = dynamic_cast<const UiPage*>(&widget);
    x = widget.x();
    y = widget.y();
    width = page ? page->getWidth() : widget.width();
    height = page ? page->getHeight() : widget.height();
}

Area Area::inset(double marginX, double marginY) const {
    return {x + marginX, y + marginY, std::max(width - 2 * marginX, 0.0),
            std::max(height - 2 * marginY, 0.0)};
}

Area Area::centred(double newWidth, double newHeight) const {
    const double w = std::floor(newWidth), h = std::floor(newHeight);
    return {x + halved(width - w), y + halved(height - h), w, h};
}

Area Area::cutTop(double size, double gap) {
    const Area whole = *this;
    const double strip = shorten(height, size, gap);
    // The bottom edge stays fixed. Cutting 30 and a gap of 5 from y = 10, height 100 leaves y =
    // 45, height 65.
    y = whole.bottom() - height;
    return {x, whole.y, width, strip};
}

Area Area::cutBottom(double size, double gap) {
    // The end is read first, because shorten() changes the height it depends on.
    const double end = bottom(), strip = shorten(height, size, gap);
    return {x, end - strip, width, strip};
}

Area Area::cutLeft(double size, double gap) {
    const Area whole = *this;
    const double strip = shorten(width, size, gap);
    x = whole.right() - width;
    return {whole.x, y, strip, height};
}

Area Area::cutRight(double size, double gap) {
    const double end = right(), strip = shorten(width, size, gap);
    return {end - strip, y, strip, height};
}

Fit fit(double room, double itemSize, double minGap, uint32_t most) {
    // The last item needs no gap, so one is added to the room. For a room of 110, items of 30 and
    // a gap of 5, 115 / 35 gives 3, and the gap widens to (110 - 90) / 2 = 10.
    const double fitting = itemSize > 0 ? std::floor((room + minGap) / (itemSize + minGap)) : 1;
    const double count = std::max(std::min(fitting, double(most)), 1.0);
    return {uint32_t(count), count > 1 ? std::floor((room - count * itemSize) / (count - 1)) : 0};
}

} // namespace ui

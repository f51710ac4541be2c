/*
 * Builds simple filled or outlined display objects with their origin at the top left, and the glow
 * filter used for text outlines.
 */
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

namespace {
void fill(Graphics& graphics, double width, double height, uint32_t colour, double alpha) {
    graphics.beginFill(colour, alpha);
    graphics.drawRect(0, 0, width, height);
    graphics.endFill();
}
} // namespace

Ref<Shape> UiUtils::getShapeLine(int32_t length, int32_t thickness, uint32_t colour, double alpha) {
    auto shape = make<Shape>();
    shape->graphics().lineStyle(thickness, colour, alpha);
    // Drawn along the x axis from the origin; a caller who wants another direction has to rotate
    // the shape.
    shape->graphics().lineTo(length, 0);
    return shape;
}

Ref<Shape> UiUtils::getShapeRect(double width, double height, uint32_t colour, double alpha) {
    auto shape = make<Shape>();
    fill(shape->graphics(), width, height, colour, alpha);
    return shape;
}

Ref<Container> UiUtils::getBaseSpriteRec(double width, double height, uint32_t colour, double alpha) {
    auto sprite = make<Container>();
    fill(sprite->graphics(), width, height, colour, alpha);
    return sprite;
}

Ref<Container> UiUtils::getSpriteRect(double width, double height, uint32_t colour, double alpha) {
    auto sprite = getBaseSpriteRec(width, height, colour, alpha);
    // Both settings are needed: the first covers the container itself, the second whatever is
    // added to it later.
    sprite->setTouchable(false);
    sprite->setTouchChildren(false);
    return sprite;
}

std::vector<Filter> UiUtils::stroke(uint32_t colour, double alpha) {
    // A list with one entry.
    return {{Filter::glow, colour, alpha}};
}

} // namespace ui

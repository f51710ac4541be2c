// A rectangle to lay widgets out in: a page's area, a part of it, or the rectangle that a widget takes up.
//
//     Area rest = area().inset(gap);
//     const Area buttons = rest.cutBottom(50, gap);   // `rest` is now what lies above the buttons
#pragma once

#include "platform/display/DisplayObject.h"

namespace ui {

struct Area : platform::Rect {
    Area() = default;
    Area(double x, double y, double width, double height) : Rect{x, y, width, height} {}
    Area(const Rect& rect) : Rect(rect) {}
    // A widget's rectangle in its parent. Pages count with getWidth() and getHeight().
    Area(const platform::DisplayObject& widget);
    template <class Widget>
    Area(const platform::Ref<Widget>& widget) : Area(*widget) {}

    // Smaller by a margin on every side. A negative margin makes it larger.
    [[nodiscard]] Area inset(double margin) const { return inset(margin, margin); }
    [[nodiscard]] Area inset(double marginX, double marginY) const;
    // A rectangle of another size around the same centre.
    [[nodiscard]] Area centred(double newWidth, double newHeight) const;

    // Each cuts a strip off one side and returns it. This area shrinks by the strip and the gap.
    Area cutTop(double size, double gap = 0);
    Area cutBottom(double size, double gap = 0);
    Area cutLeft(double size, double gap = 0);
    Area cutRight(double size, double gap = 0);
};

// How many rows or columns fit into a length, and the whole pixels left between them.
struct Fit {
    uint32_t count;
    double gap;
};
// At least one, and at most `most`. A single one has no gap.
Fit fit(double room, double itemSize, double minGap = 0, uint32_t most = UINT32_MAX);

} // namespace ui

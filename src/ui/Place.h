// Positions widgets relative to an area or to their siblings, on whole pixels. Every call moves the widget at
// once, along one axis, so what it refers to has to be placed before.
//
//     place(title).top(area(), gap).centreX(area());
//     place(input).below(title, gap).left(title);
//     placeRow({cancel, ok}, gap).bottom(area(), gap).centreX(area());
//
// A label that was centred or right-aligned stays so when its text changes. A label whose text comes from
// players, servers or tables is told its room:
//
//     place(name).rightOf(face, gap).centreY(row).within(row);
#pragma once

#include "ui/Area.h"

#include <vector>

namespace ui {

// Siblings, written in braces or given as a vector or array of handles.
struct Widgets : std::vector<platform::Ref<platform::DisplayObject>> {
    Widgets(std::initializer_list<value_type> widgets) : vector(widgets) {}
    template <class Range, class = typename Range::const_iterator>
    Widgets(const Range& widgets) : vector(widgets.begin(), widgets.end()) {}
};

// Moves one widget, or several as a block.
class Place {
public:
    explicit Place(Widgets widgets) : widgets_(std::move(widgets)) {}

    // Inside an area, or aligned with the same edge of a sibling.
    Place& left(const Area& area, double margin = 0) { return alongX(area.x + margin, start); }
    Place& right(const Area& area, double margin = 0) { return alongX(area.right() - margin, end); }
    Place& top(const Area& area, double margin = 0) { return alongY(area.y + margin, start); }
    Place& bottom(const Area& area, double margin = 0) { return alongY(area.bottom() - margin, end); }
    Place& centreX(const Area& area) { return alongX(area.x + area.width / 2, middle); }
    Place& centreY(const Area& area) { return alongY(area.y + area.height / 2, middle); }
    Place& centre(const Area& area) { return centreX(area).centreY(area); }

    // Beside a sibling or an area.
    Place& rightOf(const Area& other, double gap = 0) { return alongX(other.right() + gap, start); }
    Place& leftOf(const Area& other, double gap = 0) { return alongX(other.x - gap, end); }
    Place& below(const Area& other, double gap = 0) { return alongY(other.bottom() + gap, start); }
    Place& above(const Area& other, double gap = 0) { return alongY(other.y - gap, end); }

    Place& at(double x, double y) { return alongX(x, start).alongY(y, start); }
    Place& shift(double dx, double dy);

    // Keeps labels within an area's sides, whatever they say later: a text that is too long is shown smaller,
    // and cut if need be. Comes last, when they are in their places.
    Place& within(const Area& area);

    // Resize a background, picture, button, cell or text field. Any other container would be distorted, which
    // is logged as an error: a page gets its size when it is made.
    Place& size(double width, double height);
    Place& fill(const Area& area) { return size(area.width, area.height).at(area.x, area.y); }
    Place& fillX(const Area& area, double margin = 0); // keeps the height

    // The rectangle around the widgets, for placing others by it.
    operator Area() const;

private:
    // The point of the widgets that is put at a position, as a fraction of their size.
    static constexpr double start = 0, middle = 0.5, end = 1;
    Place& alongX(double position, double anchor);
    Place& alongY(double position, double anchor);

    Widgets widgets_;
};

Place place(platform::Ref<platform::DisplayObject> widget);

// These arrange siblings, beginning at (0, 0), and return the block to be placed as a whole.
Place placeRow(Widgets widgets, double gap);    // side by side, centred on one line
Place placeColumn(Widgets widgets, double gap); // one below the other, left-aligned
Place placeGrid(Widgets widgets, uint32_t columns, double columnGap, double rowGap); // row by row
// A row from the left edge of an area to its right edge with equal gaps, centred in its height. A single
// widget is centred.
Place spread(Widgets widgets, const Area& area);

} // namespace ui

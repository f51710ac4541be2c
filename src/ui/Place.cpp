/*
 * Turns placement into a shift of the whole block: the rectangle around the widgets is measured,
 * an anchor point in it is compared with the wanted position, and the difference is added to each
 * widget. No position is remembered between calls, so each works from where the widgets are at
 * that moment. Rows, columns and grids place their widgets one by one from zero and then hand them
 * on as one block.
 */
#include "ui/Place.h"

#include "platform/core/Log.h"
#include "ui/UiButton.h"

namespace ui {

using namespace platform;

namespace {

// A button has to leave auto-size first, or updateSize() would take the size from its label again.
// Without a height the present one is kept.
void resize(DisplayObject& widget, double width, std::optional<double> height) {
    if (auto* const button = dynamic_cast<UiButton*>(&widget)) {
        button->setIsAutoSize(false);
        return button->setSize(width, height.value_or(button->height()));
    }
    if (dynamic_cast<Container*>(&widget) && !dynamic_cast<UiItem*>(&widget))
        return logError("place(): a page or container cannot be resized: " + widget.name());
    if (auto* const label = dynamic_cast<UiLabel*>(&widget)) label->setAutoSize(false);
    widget.setWidth(width);
    if (height) widget.setHeight(*height);
}

} // namespace

Place::operator Area() const {
    if (widgets_.empty()) return {};
    // Rect::united() would leave out widgets without a size, such as an empty label.
    const Area first = widgets_.front();
    double minX = first.x, minY = first.y, maxX = first.right(), maxY = first.bottom();
    for (const Area area : widgets_) {
        minX = std::min(minX, area.x);
        minY = std::min(minY, area.y);
        maxX = std::max(maxX, area.right());
        maxY = std::max(maxY, area.bottom());
    }
    return {minX, minY, maxX - minX, maxY - minY};
}

// Position and anchor share are rounded down separately, so a widget lands on a whole pixel: 31
// wide, centred at 50.5, it begins at 50 - 15 = 35.
Place& Place::alongX(double position, double anchor) {
    const Area now = *this;
    // Only a label on its own takes over the anchor; in a block the anchor is a point of the whole
    // rectangle.
    if (widgets_.size() == 1)
        if (auto* const label = dynamic_cast<UiLabel*>(widgets_.front().get())) label->setAnchor(anchor);
    return shift(std::floor(position) - std::floor(now.width * anchor) - now.x, 0);
}

Place& Place::alongY(double position, double anchor) {
    const Area now = *this;
    return shift(0, std::floor(position) - std::floor(now.height * anchor) - now.y);
}

Place& Place::shift(double dx, double dy) {
    for (const auto& widget : widgets_) widget->moveTo(widget->x() + dx, widget->y() + dy);
    return *this;
}

Place& Place::within(const Area& area) {
    for (const auto& widget : widgets_) {
        if (auto* const button = dynamic_cast<UiButton*>(widget.get()))
            button->setRoom(area.right() - button->x());
        auto* const label = dynamic_cast<UiLabel*>(widget.get());
        if (!label) continue;
        // The text grows from its anchor to both sides.
        const double anchor = label->anchor(), at = label->x() + label->width() * anchor;
        // A label centred at 60 in an area from 0 to 200 has 60 / 0.5 = 120 before and 140 / 0.5 =
        // 280 behind, so its room is 120. At anchor 0 or 1 one side does not limit it, and the
        // division by zero is avoided.
        const double before = anchor > 0 ? (at - area.x) / anchor : area.width;
        const double behind = anchor < 1 ? (area.right() - at) / (1 - anchor) : area.width;
        label->setRoom(std::max(std::floor(std::min(before, behind)), 1.0));
    }
    return *this;
}

Place& Place::size(double width, double height) {
    for (const auto& widget : widgets_) resize(*widget, width, height);
    return *this;
}

Place& Place::fillX(const Area& area, double margin) {
    for (const auto& widget : widgets_) resize(*widget, area.width - 2 * margin, std::nullopt);
    return left(area, margin);
}

Place place(Ref<DisplayObject> widget) {
    return Place({std::move(widget)});
}

Place placeRow(Widgets widgets, double gap) {
    double x = 0;
    for (const auto& widget : widgets) {
        // Centring on the line y = 0 leaves the upper halves above it; the last at() brings the
        // block back to (0, 0).
        place(widget).at(x, 0).centreY(Area());
        x += Area(widget).width + gap;
    }
    return Place(std::move(widgets)).at(0, 0);
}

Place placeColumn(Widgets widgets, double gap) {
    double y = 0;
    for (const auto& widget : widgets) {
        place(widget).at(0, y);
        y += Area(widget).height + gap;
    }
    return Place(std::move(widgets));
}

Place placeGrid(Widgets widgets, uint32_t columns, double columnGap, double rowGap) {
    double cellWidth = 0, cellHeight = 0;
    for (const Area area : widgets) {
        cellWidth = std::max(cellWidth, area.width);
        cellHeight = std::max(cellHeight, area.height);
    }
    // Zero columns would make the remainder below a division by zero.
    columns = std::max(columns, 1u);
    for (size_t i = 0; i < widgets.size(); ++i) {
        const size_t column = i % columns, row = i / columns;
        place(widgets[i]).at(double(column) * (cellWidth + columnGap), double(row) * (cellHeight + rowGap));
    }
    return Place(std::move(widgets));
}

Place spread(Widgets widgets, const Area& area) {
    double room = area.width;
    for (const Area widget : widgets) room -= widget.width;
    // Three widgets of 50 in a width of 300 leave 150, hence gaps of 75. Widgets wider than the
    // area together get a negative gap and overlap.
    const double gap = widgets.size() > 1 ? room / double(widgets.size() - 1) : 0;
    return placeRow(std::move(widgets), gap).centre(area);
}

} // namespace ui

/*
 * Supplies the cells, columns and containers that lists are made of. A header and its rows take
 * their positions from the same column calculation, so titles and texts line up when both have
 * equal widths and shares. New data reaches a cell as an id and goes on to the subclass's show().
 * The paged grid measures a sample cell to settle its rows and columns.
 */
#include "widgets/ListViews.h"

#include "embedded/Embedded.h"
#include "ui/Place.h"
#include "widgets/Background.h"
#include "widgets/Texts.h"

namespace widgets {

using namespace platform;
using namespace ui;

// Cells

static Rect gridOf(std::string_view key) {
    return key.empty() ? Rect{} : embedded::skinGrid(styledKey(key));
}

// A cell without a skin gets a transparent one, so that its whole area takes touches.
ListCell::ListCell(double width, double height, std::string_view normalSkin, std::string_view downSkin)
    : UiItem(normalSkin.empty() ? Bitmap::create(1, 1) : skin(normalSkin), skin(downSkin),
             gridOf(normalSkin.empty() ? downSkin : normalSkin)),
      size_{width, height} {}

// getWidth() and getHeight() report the background's size, so a subclass must call this before it
// places children by them.
void ListCell::construct() {
    UiItem::construct();
    setBgSize(size_.x, size_.y);
}

void ListCell::setData(uint32_t id) {
    UiItem::setData(id);
    show(id);
}

// Columns

static constexpr double columnGap = 6; // between texts that fill their columns

// Both edges are rounded, not the width, so neighbouring columns meet without a gap or an overlap.
// Three equal shares of a width of 100 have edges at 0, 33, 67 and 100, and so widths of 33, 34
// and 33. The shares need not add up to 1, but their total must not be zero. An index past the
// last column throws.
Area Columns::cell(size_t index, double height) const {
    double before = 0, total = 0;
    for (size_t i = 0; i < count(); ++i) {
        if (i < index) before += columns_[i].share;
        total += columns_[i].share;
    }
    const double left = std::round(width_ * before / total);
    const double right = std::round(width_ * (before + columns_.at(index).share) / total);
    return {left, 0, right - left, height};
}

double ListHeader::usualHeight() {
    constexpr double padding = 18;
    return fontSize() + padding;
}

void ListHeader::construct() {
    UiPage::construct();
    place(add<Background>("TitleBg")).fill(area());
    for (size_t i = 0; i < columns_.count(); ++i)
        place(add<UiLabel>(std::string(columns_.title(i)), colours::title, fontSize()))
            .centre(columns_.cell(i, getHeight()));
}

// The base comes first because cell() needs the height that it sets.
void ColumnRow::construct() {
    ListCell::construct();
    for (size_t i = 0; i < columns_.count(); ++i) {
        labels_.push_back(add<UiLabel>("", colours::white, fontSize()));
        // An inset of 3 at each side keeps long texts in adjacent columns 6 apart.
        place(labels_.back()).centre(cell(i)).within(cell(i).inset(columnGap / 2, 0));
    }
}

// Clearing the labels that get no text keeps a reused row from showing its previous entry. Surplus
// texts are ignored.
void ColumnRow::setTexts(std::initializer_list<std::string> texts) {
    for (size_t i = 0; i < labels_.size(); ++i) labels_[i]->setText(i < texts.size() ? texts.begin()[i] : "");
}

// Lists

ScrollList::ScrollList(const Area& area, Kind<UiItem> cells, uint32_t gap)
    : CustomVlist(std::move(cells), area.width, area.height) {
    moveTo(area.x, area.y);
    setSpline(gap);
    selectMouseEnabled = true; // the buttons in the selected row must go on working
}

// The base starts as a grid of 1 by 1 without gaps, and the real numbers replace these once a cell
// has been measured. The sample serves only for that and is disposed of at once. Its size stands
// for the whole grid, so the kind should make cells of equal size.
PagedGrid::PagedGrid(const Area& area, Kind<UiItem> cells, const GridOptions& options)
    : DynamicTurnPage(std::move(cells), 1, 1, 0, 0, options.direction, options.showEmptyCells) {
    const Ref<UiItem> sample = item_();
    const Fit rows = fit(area.height, sample->getHeight(), options.minGap, options.maxRows);
    const Fit columns = fit(area.width, sample->getWidth(), options.minGap, options.maxColumns);
    sample->dispose();
    row_ = rows.count;
    rowGap_ = rows.gap;
    col_ = columns.count;
    colGap_ = columns.gap;
    moveTo(area.x, area.y);
}

} // namespace widgets

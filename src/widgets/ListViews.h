// The parts of a list: rows that show an id, columns shared by a header and the rows, and paged grids that
// work out how many cells fit.
//
//     constexpr Column memberColumns[] = {{"名字", 0.5}, {"等级", 0.2}, {"战力", 0.3}};
//
//     struct MemberRow : ColumnRow {
//         using ColumnRow::ColumnRow;
//         void show(uint32_t id) override { setTexts({member(id).name, …}); }
//     };
//
//     Area rest = area();
//     const Columns columns(memberColumns, rest.width);
//     add<ListHeader>(rest.cutTop(ListHeader::usualHeight()), columns);
//     list_ = add<PagedGrid>(rest, cells<MemberRow>(columns), PagedGrid::LIST);
#pragma once

#include "widgets/Lists.h"

#include <span>

namespace widgets {

// The kind of cell for a list or grid. Every cell is made with these arguments.
template <class Cell, class... Args>
ui::Kind<ui::UiItem> cells(Args... args) {
    return [=] { return platform::Ref<ui::UiItem>(platform::make<Cell>(args...)); };
}

// A cell of a fixed size. It builds its children in construct(), within area(), and fills them in show().
class ListCell : public ui::UiItem {
public:
    // The skins are keys: the background, and the one while it is pressed or selected. Both may be empty.
    ListCell(double width, double height, std::string_view normalSkin = {}, std::string_view downSkin = {});
    void construct() override;

    void setData(uint32_t id) override;
    double getWidth() const override { return bgWidth_; }
    double getHeight() const override { return bgHeight_; }

protected:
    // Shows an entry. Cells are reused, so it sets everything that differs between entries.
    virtual void show(uint32_t id) = 0;

private:
    platform::Point size_;
};

struct Column {
    std::string_view title;
    double share; // of the width, relative to the other columns
};

class Columns {
public:
    Columns(std::span<const Column> columns, double width)
        : columns_(columns.begin(), columns.end()), width_(width) {}

    size_t count() const { return columns_.size(); }
    double width() const { return width_; }
    std::string_view title(size_t index) const { return columns_.at(index).title; }
    // A column's part of a row that has this height.
    ui::Area cell(size_t index, double height) const;

private:
    std::vector<Column> columns_;
    double width_;
};

// A bar with the title of each column in its centre.
class ListHeader : public ui::UiPage {
public:
    ListHeader(const ui::Area& area, Columns columns) : UiPage(area), columns_(std::move(columns)) {}
    void construct() override;

    static double usualHeight();

private:
    Columns columns_;
};

// A row with a label in the centre of each column.
class ColumnRow : public ListCell {
public:
    explicit ColumnRow(Columns columns, double height = ListHeader::usualHeight(),
                       std::string_view normalSkin = {}, std::string_view downSkin = "SubBg8")
        : ListCell(columns.width(), height, normalSkin, downSkin), columns_(std::move(columns)) {}
    void construct() override;

protected:
    // Plain texts, from the first column on. Columns without one are emptied.
    void setTexts(std::initializer_list<std::string> texts);
    ui::UiLabel& label(size_t column) const { return *labels_.at(column); }
    // For placing a picture or a button in a column.
    ui::Area cell(size_t column) const { return columns_.cell(column, getHeight()); }

private:
    Columns columns_;
    std::vector<platform::Ref<ui::UiLabel>> labels_;
};

// A list that scrolls within an area.
class ScrollList : public CustomVlist {
public:
    ScrollList(const ui::Area& area, ui::Kind<ui::UiItem> cells, uint32_t gap = 0);
};

struct GridOptions {
    uint32_t direction = ui::UiFrameworkConfig::DIR_H; // in which the pages turn
    double minGap = 0;
    uint32_t maxRows = UINT32_MAX, maxColumns = UINT32_MAX;
    bool showEmptyCells = true;
};

// A paged grid with as many rows and columns as fit into an area, at least one of each. row() and col() tell
// how many. A subclass that loads its pages from the server overrides the hooks of DynamicTurnPage.
class PagedGrid : public DynamicTurnPage {
public:
    // One column whose pages turn vertically.
    static constexpr GridOptions LIST = {
        .direction = ui::UiFrameworkConfig::DIR_V, .maxColumns = 1, .showEmptyCells = false};

    PagedGrid(const ui::Area& area, ui::Kind<ui::UiItem> cells, const GridOptions& options = {});

    void setSelectable(bool flag) { isCanSelected_ = flag; } // a tapped cell stays selected
};

} // namespace widgets

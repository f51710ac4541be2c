// Extensions of the toolkit's list and paged grid. See ListViews.h for the forms that most windows use.
#pragma once

#include "ui/UiList.h"
#include "ui/UiTurnPages.h"

namespace widgets {

// A paged grid whose pages come from the server one by one. A subclass asks for the page beside the current
// one when it is turned, and hands what comes to renderPageData().
class DynamicTurnPage : public ui::UiTurnPages {
public:
    using UiTurnPages::UiTurnPages;

    void prevPage() override;
    void nextPage() override;
    // Takes the ids of one page, counted from 1. An id of 0 keeps the old entry, except on the last page.
    void renderPageData(const std::vector<int32_t>& ids, int32_t page);

protected:
    virtual void prepareDataFront() {}  // called after each turn backwards
    virtual void prepareDataBehind() {} // called after each turn forwards
    void displayCurrentPage(std::initializer_list<int> slots) override;

private:
    void merge(const std::vector<int32_t>& ids, int start, bool last, bool appends);

    // By slot: a page that arrived during a slide and is drawn after it.
    std::array<bool, 3> pending_{};
};

// A list with a gap between its items and, optionally, a fixed item size.
class CustomVlist : public ui::UiVList {
public:
    using UiVList::UiVList;

    void setItemSize(double width, double height) { itemWidth_ = width, itemHeight_ = height; }
    void setSpline(uint32_t gap) { setGrid(1, gap); }
    bool itemSelected = true; // a tap selects an item
    bool isMiddle = true;     // items stand in the middle, else at the left edge

    void selectedHandler(platform::Event& event) override;

protected:
    void renderItem(ui::UiItem& item, uint32_t id) override;

private:
    double itemWidth_ = 0, itemHeight_ = 0;
};

} // namespace widgets

// Lists as the feature windows use them.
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
    // One page, counted from 1. An id of 0 leaves a place as it is, but on the last page.
    void renderPageData(const std::vector<int32_t>& ids, int32_t page);

protected:
    virtual void prepareDataFront() {}  // a page back was asked for
    virtual void prepareDataBehind() {} // a page on was asked for
    void displayCurrentPage(std::initializer_list<int> which = {0}) override;

private:
    void merge(const std::vector<int32_t>& ids, int start, bool last, bool appends);

    // What came during a slide, to be drawn after it: the current page, the next, the one before.
    std::array<bool, 3> pending_{};
};

// A list with gaps between its items, which may be larger than they are by themselves.
class CustomVlist : public ui::UiVList {
public:
    using UiVList::UiVList;

    void setItemSize(double width, double height) { itemWidth_ = width, itemHeight_ = height; }
    void setSpline(uint32_t gap) { gap_ = gap; }
    bool itemSelected = true; // a tap selects an item
    bool isMiddle = true;     // items stand in the middle, else at the left edge

    // Tells the items that show a time that a second has passed.
    void refreshTime();
    void selectedHandler(platform::Event& event) override;

protected:
    void renderer() override;

private:
    uint32_t gap_ = 0;
    double itemWidth_ = 0, itemHeight_ = 0;
};

} // namespace widgets

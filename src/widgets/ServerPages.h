// A paged grid whose entries the server sends page by page. After each turn it requests the next page in that
// direction, so that the player never turns to an empty one.
#pragma once

#include "widgets/ListViews.h"

namespace widgets {

class ServerPages : public PagedGrid {
public:
    using PagedGrid::PagedGrid;

    // The server counts pages from 1, the grid's currentPage() from 0.
    int32_t shownPage() const { return currentPage() + 1; }
    virtual void requestPage(int32_t page) = 0;

protected:
    // Whether it is worth asking for the page after this one.
    virtual bool hasPageAfter(int32_t /*page*/) const { return true; }
    // False for lists whose pages do not change while they are shown.
    virtual bool reloadsEarlierPages() const { return true; }

    void prepareDataFront() final {
        if (reloadsEarlierPages() && shownPage() > 1) requestPage(shownPage() - 1);
    }
    void prepareDataBehind() final {
        if (hasPageAfter(shownPage())) requestPage(shownPage() + 1);
    }
};

// The options of a list that turns vertically and whose rows do not touch.
inline GridOptions spacedList(uint32_t maxRows = UINT32_MAX) {
    GridOptions options = PagedGrid::LIST;
    options.minGap = 2;
    options.maxRows = maxRows;
    return options;
}

} // namespace widgets

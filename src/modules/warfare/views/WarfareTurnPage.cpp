/*
 * Shows a server-held list page by page: reload() empties it and asks for page 1, and updateList()
 * cuts the arrived page out of the store's ids.
 */
#include "modules/warfare/views/WarfareTurnPage.h"

namespace modules::warfare {

void WarfareTurnPage::reload() {
    total_ = 0;
    setData({});
    requestPage(1);
}

void WarfareTurnPage::updateList(int32_t page, const Ids& ids, int32_t total) {
    total_ = total;
    const int64_t rows = row(), first = (int64_t(page) - 1) * rows;
    // With 10 rows and 23 ids, page 3 draws indices 20 to 22, and page 4 draws nothing.
    const int64_t end = std::min<int64_t>(first + rows, ids.size());
    if (first < 0 || first >= end) return;
    if (entryCount() == 0 && page == 1 && end == rows) prepareDataBehind();
    renderPageData({ids.begin() + first, ids.begin() + end}, page);
}

} // namespace modules::warfare

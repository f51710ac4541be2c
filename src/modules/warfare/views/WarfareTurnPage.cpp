#include "modules/warfare/views/WarfareTurnPage.h"

namespace modules::warfare {

void WarfareTurnPage::reload() {
    total_ = 0;
    setData({});
    request_(1, int32_t(row()));
}

void WarfareTurnPage::updateList(int32_t page, const Ids& ids, int32_t total) {
    total_ = total;
    const int64_t rows = row(), first = (int64_t(page) - 1) * rows;
    const int64_t end = std::min<int64_t>(first + rows, ids.size());
    if (first < 0 || first >= end) return;
    if (entryCount() == 0 && page == 1 && end == rows) prepareDataBehind();
    renderPageData({ids.begin() + first, ids.begin() + end}, page);
}

void WarfareTurnPage::prepareDataBehind() {
    const auto rows = int32_t(row());
    if ((currentPage() + 1) * rows < total_) request_(currentPage() + 2, rows);
}

} // namespace modules::warfare

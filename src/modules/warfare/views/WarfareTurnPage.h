// The list of the groups of a round, or of the last ranking.
#pragma once

#include "widgets/ServerPages.h"
#include "widgets/View.h"

namespace modules::warfare {

class WarfareTurnPage final : public ServerPages {
public:
    // Asks for a page, counted from 1, of so many rows.
    using Request = std::function<void(int32_t page, int32_t rows)>;

    WarfareTurnPage(const Area& area, Kind<UiItem> cells, const GridOptions& options, Request request)
        : ServerPages(area, std::move(cells), options), request_(std::move(request)) {}

    // Empties the list and asks for its first page.
    void reload();
    // Draws a page that has arrived. `ids` are all that the store holds, `total` all that the server has.
    void updateList(int32_t page, const Ids& ids, int32_t total);

private:
    void requestPage(int32_t page) override { request_(page, int32_t(row())); }
    bool hasPageAfter(int32_t page) const override { return int64_t(page) * row() < total_; }
    bool reloadsEarlierPages() const override { return false; }

    Request request_;
    int32_t total_ = 0;
};

} // namespace modules::warfare

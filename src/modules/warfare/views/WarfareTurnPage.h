// A list whose pages come from the server. It keeps one page ahead of the one that is shown.
#pragma once

#include "widgets/View.h"

namespace modules::warfare {

class WarfareTurnPage final : public PagedGrid {
public:
    // Asks for a page, counted from 1, of so many rows.
    using Request = std::function<void(int32_t page, int32_t rows)>;

    WarfareTurnPage(const Area& area, Kind<UiItem> cells, const GridOptions& options, Request request)
        : PagedGrid(area, std::move(cells), options), request_(std::move(request)) {}

    // Empties the list and asks for its first page.
    void reload();
    // Draws a page that has arrived. `ids` are all that the store holds, `total` all that the server has.
    void updateList(int32_t page, const Ids& ids, int32_t total);

private:
    void prepareDataBehind() override;

    Request request_;
    int32_t total_ = 0;
};

} // namespace modules::warfare

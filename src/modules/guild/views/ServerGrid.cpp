/*
 * Joins a paged grid to a list the server sends in parts: it requests page 1, redraws on each
 * change and fetches neighbours as pages are turned. The grid counts pages from 0, the list from
 * 1.
 */
#include "modules/guild/views/ServerGrid.h"

#include "widgets/ServerPages.h"

namespace modules::guild {

ServerGrid::ServerGrid(const Area& area, ServerList& list, Kind<UiItem> rows,
                       const ServerGridOptions& options)
    : PagedGrid(area, std::move(rows), spacedList(options.maxRows)),
      list_(list),
      reloadsAround_(options.reloadsAround) {}

void ServerGrid::construct() {
    PagedGrid::construct();
    isReAll = true;
    list_.ROW = row();
    list_.CURRENTPAGE = 1;
    list_.changed.on(this, &ServerGrid::updateList);
    list_.request(1, row());
}

void ServerGrid::updateList() {
    const int32_t pageBefore = currentPage();
    setData(list_.ids);
    if (currentPage() != pageBefore) list_.CURRENTPAGE = uint32_t(currentPage() + 1); // the list got shorter
    const bool incomplete = list_.totalCount().value_or(0) > uint32_t(list_.ids.size());
    // Done once: with grid page 0 shown, this asks for list page 2.
    if (incomplete && !std::exchange(prefetched_, true)) requestPage(currentPage() + 2);
}

void ServerGrid::prepare(int32_t direction) {
    const int32_t page = currentPage() + 1;
    list_.CURRENTPAGE = uint32_t(page);
    // Turning forward at list page 4 asks for 3, 4 and 5 with this option, otherwise for 5 alone.
    if (reloadsAround_)
        for (const int32_t neighbour : {page - direction, page}) requestPage(neighbour);
    requestPage(page + direction);
}

void ServerGrid::requestPage(int32_t page) {
    const std::optional<uint32_t> total = list_.totalCount();
    if (total && page > 0 && uint32_t(page - 1) * row() <= *total) list_.request(uint32_t(page), row());
}

} // namespace modules::guild

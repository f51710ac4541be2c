// The guild's six lists that the server sends page by page. Their entries are in the guild store.
#pragma once

#include "platform/core/Signal.h"
#include "platform/data/Ids.h"

#include <optional>

namespace modules::guild {

struct ServerList {
    // Rows on a page. The decoder places each page by it, so the view sets it before it asks for one.
    uint32_t& ROW;
    void (*request)(uint32_t page, uint32_t rows);
    const platform::Ids& ids;
    std::optional<uint32_t> (*totalCount)(); // on the server; none before the first page

    uint32_t CURRENTPAGE = 1; // the page that the view showed last, from 1
    platform::Signal<> changed = {};

    // Sends nothing while no view of the list has been built.
    void reload() const { request(CURRENTPAGE, ROW); }
    // Asks for the beginning of the list, for the sake of its total.
    void requestCount() const {
        constexpr uint32_t rows = 10;
        request(1, rows);
    }
};

struct UnityPages {
    static ServerList guilds, allies, allyRequests, members, joinRequests, logs;
};

} // namespace modules::guild

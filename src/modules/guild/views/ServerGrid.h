// Shows one of the lists that the server sends page by page, and asks for each page before it is turned to.
#pragma once

#include "modules/guild/UnityPages.h"
#include "modules/guild/views/UnityView.h"

namespace modules::guild {

struct ServerGridOptions {
    uint32_t maxRows = UINT32_MAX;
    // Each turn asks again for the page shown and both its neighbours, instead of only the next one.
    bool reloadsAround = false;
};

class ServerGrid : public PagedGrid {
public:
    ServerGrid(const Area& area, ServerList& list, Kind<UiItem> rows, const ServerGridOptions& options = {});
    void construct() override;

protected:
    void prepareDataFront() override { prepare(-1); }
    void prepareDataBehind() override { prepare(1); }

private:
    void updateList();
    void prepare(int32_t direction);
    void requestPage(int32_t page); // unless it lies behind the end

    ServerList& list_;
    bool reloadsAround_, prefetched_ = false;
};

} // namespace modules::guild

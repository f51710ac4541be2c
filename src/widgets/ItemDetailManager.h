// Fetches the full record of an item of which a list holds only a summary.
#pragma once

#include "config/ItemRecords.h"
#include "platform/core/Callback.h"

namespace widgets {

struct ItemDetailManager {
    ItemDetailManager() = delete;
    using Listener = platform::Callback<const platform::Ref<config::ItemVo>&>;

    // The owner of items that belong to no role: mail attachments and goods on the market.
    static constexpr int32_t NO_OWNER = -1;

    // The listener gets one of the hero's own items at once, and any other when the server has answered. It
    // is not called for item id 0, for an item that the hero no longer has, or after a logout.
    static void addItemListener(int32_t ownerId, int32_t itemId, Listener listener);
    // Hands the server's answer to the listeners that wait for it.
    static void onScuessProcess(const platform::Ref<config::ItemVo>& item);
};

} // namespace widgets

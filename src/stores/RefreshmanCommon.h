// The newcomer's gift bag that is due next, and the signal for the views that show it.
#pragma once

#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace config {
struct RefreshmanVo;
}

namespace stores {

struct RefreshmanCommon {
    static RefreshmanCommon& getInstance() { return theStore<RefreshmanCommon>(); }

    const config::RefreshmanVo* curGiftbag = nullptr; // a row of the table of gift bags; null for none
};

struct GiftBagManager {
    // The current gift bag has been chosen anew.
    inline static platform::Signal<> updateRefreshman;
};

} // namespace stores

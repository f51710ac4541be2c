// The state that the pearl page shares with its tabs, and the signals between them.
#pragma once

#include "platform/core/Signal.h"
#include "stores/Store.h"

namespace config {
struct ItemVo;
}
namespace net {
struct PetCardOperateReceVo;
}

namespace stores {

// The values are the tab indexes of the pearl page.
enum class PearlTab : int32_t { furnace = 0, embed = 1, takeOut = 2 };

struct PearlData {
    PearlTab pearlType = PearlTab::furnace;
    int32_t addGamCardId = 0; // the card chosen on the embed tab, 0 for none
};

inline PearlData& pearlData() {
    return theStore<PearlData>();
}

struct PearlLinkManager {
    // A pearl of the bag was chosen, for the tab that its detail-box type stands for (PEARL_LL or PEARL_XQ).
    inline static platform::Signal<const config::ItemVo&, int32_t> suspendPearItem;
    inline static platform::Signal<int32_t> cardPearItem; // the card with this id was chosen
    inline static platform::Signal<> embedCardChanged;    // PearlData::addGamCardId has changed
    // Smelting, embedding, taking out or merging has succeeded.
    inline static platform::Signal<const net::PetCardOperateReceVo&> returnBeadAction;
};

} // namespace stores

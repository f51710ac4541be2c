// The mall's limited offers by goods id, and the hero's consumption points.
#pragma once

#include "config/ItemRecords.h"
#include "stores/RecordList.h"
#include "stores/Store.h"

namespace config {
struct ShopVo;
}

namespace stores {

struct StoreLimitItems : RecordList<config::StoreSellVo> {
    static StoreLimitItems& getInstance() { return theStore<StoreLimitItems>(); }

    uint32_t moneyScore = 0; // clear() keeps it

    // The ids of the two kinds of offers that the mall lists.
    std::vector<int32_t> getLimitData() const;
    std::vector<int32_t> getFewData() const;
    int32_t getCanBuyLimit() const; // offers that the hero has not bought yet
    static config::ShopVo* getStaticShopVo(int32_t id);
};

} // namespace stores

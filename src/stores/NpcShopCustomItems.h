// The goods of the NPC shop that is open, by item type.
#pragma once

#include "config/ItemRecords.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

namespace stores {

using config::NpcShopItemVo;

class NpcShopCustomItems : public RecordList<NpcShopItemVo, &NpcShopItemVo::type> {
public:
    int32_t npcId = 0; // whose shop it is; clear() keeps it

    NpcShopItemVo* getNpcShopItemByType(int32_t type) const { return get(type); }
    std::vector<int32_t> labels() const; // the distinct `labelType`s, in order of arrival
    std::vector<Ref<NpcShopItemVo>> getItemsByLabel(int32_t label) const;
};

} // namespace stores

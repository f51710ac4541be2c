#include "stores/BagCustomItems.h"

#include "stores/CustomPools.h"

namespace stores {

BagCustomItems& CustomPools::bagCustomItems() {
    return theStore<BagCustomItems>();
}

RoleCustomItems& CustomPools::roleCustomsItmes() {
    return theStore<RoleCustomItems>();
}

ItemVo* BagCustomItems::getAllItemVoById(int32_t id) const {
    ItemVo* const item = getItemVoById(id);
    return item ? item : CustomPools::roleCustomsItmes().getItemVoById(id);
}

int32_t BagCustomItems::getNumByType(int32_t type) const {
    int32_t amount = 0;
    for (const int32_t id : getIds())
        if (const auto* const item = getItem(id); item->type == type) amount += item->amount;
    return amount;
}

ItemVo* RoleCustomItems::getItemVoById(int32_t id) const {
    for (const int32_t position : getIds())
        if (ItemVo* const item = getItemVoByPos(position); item->id == id) return item;
    return nullptr;
}

int32_t RoleCustomItems::keyOf(const config::BaseItemVo& vo) const {
    return dynamic_cast<const ItemVo&>(vo).position;
}

} // namespace stores

/*
 * Groups the goods of the open shop by label, computing each answer afresh from the records.
 */
#include "stores/NpcShopCustomItems.h"

#include "stores/IdLists.h"
#include "stores/Store.h"

namespace stores {

NpcShopCustomItems& CustomPools::npcShopCustomItems() {
    return theStore<NpcShopCustomItems>();
}

std::vector<int32_t> NpcShopCustomItems::labels() const {
    Ids found;
    for (const auto& item : records()) appendOnce(found, item->labelType);
    return *found;
}

std::vector<Ref<NpcShopItemVo>> NpcShopCustomItems::getItemsByLabel(int32_t label) const {
    // The filter works on a copy of the list, so erasing here leaves the shop's own goods in
    // place.
    std::vector<Ref<NpcShopItemVo>> items = records();
    std::erase_if(items, [label](const auto& item) { return item->labelType != label; });
    return items;
}

} // namespace stores

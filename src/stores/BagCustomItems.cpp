/*
 * Keeps the hero's items in keyed stores, with a set of keys beside the records that tells which
 * ones have their details. The overrides of add, remove and removeAll change both together, so the
 * set does not outlive the records it describes. Searches by type, and those by id among the worn
 * items, walk the list that items() builds anew on each call.
 */
#include "stores/BagCustomItems.h"

#include "stores/VipLevel.h"

#include <algorithm>
#include <limits>

namespace stores {

BagCustomItems& CustomPools::bagCustomItems() {
    return theStore<BagCustomItems>();
}

RoleCustomItems& CustomPools::roleCustomsItmes() {
    return theStore<RoleCustomItems>();
}

std::vector<ItemVo*> HeroItems::items() const {
    std::vector<ItemVo*> all;
    for (const int32_t key : getIds())
        if (ItemVo* const item = getItem<ItemVo>(key)) all.push_back(item);
    return all;
}

// Details for a key that is no longer held, or whose record now yields another key, are dropped,
// so a late reply cannot bring back a removed item.
void HeroItems::addDetailsItemVo(int32_t key, Ref<ItemVo> item) {
    if (!getItem(key) || keyOf(*item) != key) return;
    Items::add(std::move(item));
    detailed_.insert(key);
}

void HeroItems::add(Ref<config::BaseItemVo> item) {
    // The mark belongs to the record that is being replaced.
    if (const int32_t key = keyOf(*item); getItem(key) != item.get()) detailed_.erase(key);
    Items::add(std::move(item));
}

void HeroItems::remove(int32_t key) {
    // Otherwise isHasItemDetailData() would still answer true for a key that holds nothing.
    detailed_.erase(key);
    Items::remove(key);
}

void HeroItems::removeAll() {
    detailed_.clear();
    Items::removeAll();
}

ItemVo* BagCustomItems::getAllItemVoById(int32_t id) const {
    ItemVo* const item = getItemVoById(id);
    return item ? item : CustomPools::roleCustomsItmes().getItemVoById(id);
}

int32_t BagCustomItems::getMaxItemCount() const {
    return getVipBagNum(vipLevel());
}

bool BagCustomItems::isFull() const {
    const int32_t capacity = getMaxItemCount();
    return capacity > 0 && getItemCount() >= capacity;
}

int32_t BagCustomItems::getNumByType(int32_t type) const {
    // Summed in 64 bits and then capped: stacks that total 3000000000 give 2147483647, not a
    // negative number.
    int64_t amount = 0;
    for (const ItemVo* const item : items())
        if (item->type == type) amount += item->amount;
    return int32_t(std::min<int64_t>(amount, std::numeric_limits<int32_t>::max()));
}

ItemVo* BagCustomItems::getItemByType(int32_t type) const {
    for (ItemVo* const item : items())
        if (item->type == type) return item;
    return nullptr;
}

int32_t BagCustomItems::getIdByType(int32_t type) const {
    const ItemVo* const item = getItemByType(type);
    return item ? item->id : 0;
}

std::vector<int32_t> BagCustomItems::getItemIdsByType(int32_t type) const {
    std::vector<int32_t> ids;
    for (const ItemVo* const item : items())
        if (item->type == type) ids.push_back(item->id);
    return ids;
}

// The keys here are positions, so finding an id takes a scan.
ItemVo* RoleCustomItems::getItemVoById(int32_t id) const {
    for (ItemVo* const item : items())
        if (item->id == id) return item;
    return nullptr;
}

uint32_t RoleCustomItems::getMaxScore() const {
    // Starting from 0 makes the result 0 when nothing is worn, and keeps a negative score out of
    // the unsigned conversion.
    int32_t best = 0;
    for (const ItemVo* const item : items()) best = std::max(best, item->score);
    return uint32_t(best);
}

uint32_t RoleCustomItems::getTotalScore() const {
    uint32_t total = 0;
    for (const ItemVo* const item : items()) total += uint32_t(item->score);
    return total;
}

// removeItem() also finds its record through this key, so the position of a worn item must not
// change while it is held. A record that is no ItemVo makes the cast throw.
int32_t RoleCustomItems::keyOf(const config::BaseItemVo& vo) const {
    return dynamic_cast<const ItemVo&>(vo).position;
}

} // namespace stores

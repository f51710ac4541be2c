/*
 * Moves parts of a stack between the bag store and the sale list while their sum, which is what
 * the hero owns, stays the same. Moves in both directions and new totals from the server end in
 * divide(), which writes both sides from a total and a listed share. Both numbers therefore have
 * to be read before divide() changes the stores. Changes to the list are followed by BATCH_UPDATE,
 * so that views can redraw.
 */
#include "modules/bag/BatchSellLogic.h"

#include "config/StaticLookups.h"
#include "config/events/BagEventList.h"
#include "modules/bag/BagNetAction.h"
#include "net/MessageTable.h"
#include "stores/BagCustomItems.h"
#include "stores/BagLinks.h"
#include "widgets/Ask.h"

namespace modules::bag {

using config::BagEventList;
using config::ItemVo;
using platform::Ref;
using widgets::hint;

namespace {

stores::BagCustomItems& bagItems() {
    return stores::CustomPools::bagCustomItems();
}

int32_t listedAmount(int32_t itemId) {
    const ItemVo* const entry = batchSellData().entries.get(itemId);
    return entry ? entry->amount : 0;
}

Ref<ItemVo> copyWithAmount(const ItemVo& item, int32_t amount) {
    const auto copy = item.clone();
    copy->amount = amount;
    return copy;
}

// Divides a stack between the list and the bag. Where nothing is left, the record is removed.
void divide(int32_t itemId, int32_t total, int32_t listed) {
    auto& entries = batchSellData().entries;
    // Both records are held by Ref because `item` refers to one of them and the stores may drop
    // either below.
    const Ref<ItemVo> inBag{bagItems().getItemVoById(itemId)}, entry{entries.get(itemId)};
    if (!inBag && !entry) return;
    const ItemVo& item = inBag ? *inBag : *entry;

    if (listed > 0)
        entries.add(copyWithAmount(item, listed));
    else
        entries.remove(itemId);

    // Of 10 with 3 listed, the bag keeps 7. With all 10 listed its record goes, and it is made
    // anew from the entry when some come back.
    if (total <= listed)
        bagItems().remove(itemId);
    else if (inBag)
        inBag->amount = total - listed;
    else
        bagItems().addItem(copyWithAmount(item, total - listed));
}

void giveBack(int32_t itemId) {
    if (batchSellData().isInBatchSell(itemId)) divide(itemId, BatchSellLogic::ownedAmount(itemId), 0);
}

} // namespace

bool BatchSellData::isBatchFull() const {
    if (int32_t(entries.size()) < ROW * COL) return false;
    hint("出售物品数量达到上限");
    return true;
}

bool BatchSellLogic::isCanSell(int32_t itemType, int32_t itemId) {
    constexpr int32_t notForSale = 0x20; // a bit of the row's `monopoly`
    if (const ItemVo* const item = bagItems().getAllItemVoById(itemId); item && item->isHasStone()) {
        hint("镶嵌了宝石的装备不能出售");
        return false;
    }
    // A type without a row counts as not for sale. Other bits of `monopoly` have no effect here.
    const auto* const row = config::ItemConfig::getItemStaticData(itemType);
    return row && !(row->monopoly & notForSale);
}

void BatchSellLogic::bagToBatch(int32_t itemId, int32_t count) {
    const ItemVo* const item = bagItems().getItemVoById(itemId);
    if (!item) return;
    if (!isCanSell(item->type, itemId)) return hint("此物品不可出售");
    // With 20 in the bag, a count of 0 moves 1 and a count of 50 moves 20. The listed share grows
    // by that number, while the total stays.
    const int32_t moved = std::min(std::max(count, 1), item->amount);
    divide(itemId, ownedAmount(itemId), listedAmount(itemId) + moved);
    net::raise(BagEventList::BAG_REFRESH);
    net::raise(BagEventList::BATCH_UPDATE);
}

void BatchSellLogic::batchToBag(int32_t itemId) {
    giveBack(itemId);
    stores::BagLinkManager::updateBag();
    net::raise(BagEventList::BATCH_UPDATE);
}

void BatchSellLogic::closeBatch() {
    for (const auto& entry : batchSellData().entries.records()) giveBack(entry->id);
    stores::BagLinkManager::updateBag();
    net::raise(BagEventList::BATCH_UPDATE);
}

void BatchSellLogic::sellHandler() {
    for (const auto& entry : batchSellData().entries.records()) {
        // The request reads the amount while the entry is still listed; giveBack() then takes it
        // off the list.
        BagNetAction::saleItem(entry->id, entry->amount);
        giveBack(entry->id);
    }
    net::raise(BagEventList::BATCH_UPDATE);
}

int32_t BatchSellLogic::ownedAmount(int32_t itemId) {
    const ItemVo* const inBag = bagItems().getItemVoById(itemId);
    return (inBag ? inBag->amount : 0) + listedAmount(itemId);
}

void BatchSellLogic::setOwnedAmount(int32_t itemId, int32_t total) {
    const bool wasListed = batchSellData().isInBatchSell(itemId);
    // With 5 listed and a new total of 3, the list keeps 3 and the bag's record goes. With a new
    // total of 9, the bag gets 4.
    divide(itemId, total, std::min(listedAmount(itemId), total));
    if (wasListed) net::raise(BagEventList::BATCH_UPDATE);
}

} // namespace modules::bag

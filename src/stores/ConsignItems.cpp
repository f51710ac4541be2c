/*
 * Keeps every listing once in listings_, while the lists in browse_ and own_ hold just ids that
 * getItem() resolves. Search results are placed by their index; the hero's own are appended under
 * each kind that fits.
 */
#include "stores/ConsignItems.h"

#include "config/StaticRecords.h"
#include "net/Ranges.h"
#include "stores/IdLists.h"
#include "stores/Store.h"

namespace stores {

ConsignItems& CustomPools::consignItems() {
    return theStore<ConsignItems>();
}

void ConsignItems::addItemByType(int32_t kind, Ref<StallItemVo> listing) {
    if (kind == SELL)
        listAsOwn(*listing);
    else if (!isGoodsKind(kind) || !putAt(browse_[size_t(kind)], listing->index, listing->id))
        return;
    listings_.add(std::move(listing));
}

void ConsignItems::listAsOwn(const StallItemVo& listing) {
    const config::ItemStaticVo* const row = listing.itemStaticVo();
    if (!row) return;
    // A classify of 450 goes under ALL and EQUIP; ALL takes the listing without a look at its
    // range.
    for (size_t kind = ALL; kind < CLASSES.size(); ++kind)
        if (kind == ALL || (row->classify >= CLASSES[kind].min && row->classify <= CLASSES[kind].max))
            appendOnce(own_[kind], listing.id);
}

void ConsignItems::addSearchPage(int32_t kind, const std::vector<Ref<StallItemVo>>& page, int32_t total) {
    if (!isGoodsKind(kind)) return;
    totals[size_t(kind)] = std::max(total, 0);
    curTotalAmount = uint32_t(net::asCount(totals[size_t(kind)]));
    int64_t length = curTotalAmount;
    for (const Ref<StallItemVo>& listing : page) {
        addItemByType(kind, listing);
        // A row of this page counts even beyond the total: with a total of 5 and a row at index 7,
        // the list keeps 8 places.
        length = std::max(length, int64_t(listing->index) + 1);
    }
    if (const Ids ids = browseIds(kind); ids.size() > length) ids->resize(size_t(length));
}

void ConsignItems::removeItemById(int32_t id) {
    // The rows behind the removed one move up a place, so they no longer stand at their index.
    for (Ids& ids : browse_) std::erase(*ids, id);
    for (Ids& ids : own_) std::erase(*ids, id);
    listings_.remove(id);
}

// The records stay in listings_, so getItem() still finds them.
void ConsignItems::clearSellList() {
    for (Ids& ids : own_) ids->clear();
}

void ConsignItems::removeAll() {
    for (Ids& ids : browse_) ids->clear();
    clearSellList();
    listings_.clear();
}

} // namespace stores

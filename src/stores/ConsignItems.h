// The consignment market: the listings that the player browses, and the hero's own, each by kind of goods.
#pragma once

#include "config/ItemRecords.h"
#include "net/messages/StallMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

#include <array>

namespace stores {

using config::StallItemVo;

class ConsignItems : public net::ConsignRows {
public:
    // The kinds of goods, and SELL for the hero's own listings.
    enum Kind : int32_t { ALL, PROP, MATERIAL, EQUIP, OTHER, SELL };
    // For each kind of goods, the range of the item table's `classify` that it covers.
    struct ClassRange {
        int32_t min, max;
    };
    static constexpr std::array<ClassRange, SELL> CLASSES = {
        {{0, 9'999'999}, {100, 199}, {200, 299}, {400, 499}, {300, 399}}};

    uint32_t curTotalAmount = 0;        // results of the current search
    std::array<int32_t, SELL> totals{}; // results of the last search of each kind
    int32_t sellTotal = 0;              // pages of the hero's own listings

    StallItemVo* getItem(int32_t id) const { return listings_.get(id); }
    // Live lists; empty for an unknown kind. Search results stand at their `index`.
    Ids browseIds(int32_t kind) const { return isGoodsKind(kind) ? browse_[size_t(kind)] : Ids(); }
    Ids sellIds(int32_t kind) const { return isGoodsKind(kind) ? own_[size_t(kind)] : Ids(); }

    // Drops a search result whose `index` lies beyond the end of its list.
    void addItemByType(int32_t kind, Ref<StallItemVo> listing);
    // Stores a page of search results with the number of results in all, and drops the rows behind that
    // number, which have left the market.
    void addSearchPage(int32_t kind, const std::vector<Ref<StallItemVo>>& page, int32_t total);
    void removeItemById(int32_t id);
    void clearSellList();
    void removeAll(); // the counts stay

private:
    static bool isGoodsKind(int32_t kind) { return kind >= ALL && kind < SELL; }
    void listAsOwn(const StallItemVo& listing);

    RecordList<StallItemVo> listings_;
    std::array<Ids, SELL> browse_, own_;
};

} // namespace stores

// The sale list, into which the player moves items from the bag to sell them with one press. It exists only
// on the client: what is listed is missing from the bag store, and the two together are what the hero owns.
#pragma once

#include "config/ItemRecords.h"
#include "stores/RecordList.h"
#include "stores/Store.h"

namespace modules::bag {

struct BatchSellData {
    bool ifBatchSell = false; // the sale pane is shown
    int32_t ROW = 5, COL = 6; // the pane's grid, which limits the list
    // Copies of the bag's records. Their `amount` is the number for sale.
    stores::RecordList<config::ItemVo> entries;

    // A full list also shows a hint.
    bool isBatchFull() const;
    bool isInBatchSell(int32_t itemId) const { return entries.has(itemId); }
};

inline BatchSellData& batchSellData() {
    return stores::theStore<BatchSellData>();
}

namespace BatchSellLogic {

// Whether an item may be sold, to the game or on the market. One with gems also shows a hint.
bool isCanSell(int32_t itemType, int32_t itemId);

// Moves up to `count` of a stack into the list; 0 counts as 1.
void bagToBatch(int32_t itemId, int32_t count);
// Gives an entry back to the bag.
void batchToBag(int32_t itemId);
// Gives all entries back.
void closeBatch();
// Requests the sale of every entry. They go back to the bag store until the server removes them.
void sellHandler();

// How many of a stack the hero owns, in the bag and in the list.
int32_t ownedAmount(int32_t itemId);
// Applies the server's total for a stack. The bag gets what is not listed; the entry shrinks if it must.
void setOwnedAmount(int32_t itemId, int32_t total);

} // namespace BatchSellLogic

} // namespace modules::bag

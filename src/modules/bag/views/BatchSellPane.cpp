/*
 * Shows the sale list as a grid of cells with its total price, and ties the list's life to the
 * pane's. construct() lays out the controls, sizes the grid and marks the pane as shown; dispose()
 * clears that mark and gives the entries back to the bag. Cells and button act through
 * BatchSellLogic, and setData() has to run again after the list changes.
 */
#include "modules/bag/views/BatchSellPane.h"

#include "config/StaticRecords.h"
#include "config/events/BagEventList.h"
#include "modules/bag/BatchSellLogic.h"

namespace modules::bag {

namespace {

struct BatchSellItem final : ItemIcon {
    void clicked() override {
        // One tap gives the whole entry back. An empty cell holds no item and ignores the tap.
        if (itemVo()) BatchSellLogic::batchToBag(itemVo()->id);
    }
};

} // namespace

void BatchSellPane::construct() {
    UiPage::construct();
    setName("salePane");
    const Layout layout("role", "batchSell");
    const double margin = layout.number("margin");
    place(add<Background>("SalePaneBg")).fill(area());
    const auto close = add<CloseButton>();
    close->setName("closeSale");
    const auto sell = add<RedButton>("批量出售", layout.fontSize());
    total_ = add<UiLabel>(" ", layout.colour(), layout.fontSize());
    total_->setName("saleTotal");

    // Each cut takes a strip off `rest`, so the buttons must exist before their heights are used
    // here, and the cells get what remains.
    Area rest = area().inset(margin);
    const Area top = rest.cutTop(close->height()), bottom = rest.cutBottom(sell->height());
    place(close).left(top).top(top);
    place(add<UiLabel>("双击背包中的物品放入", colours::title, layout.fontSize())).centre(top);
    place(sell).left(bottom).top(bottom);
    place(total_).right(bottom).centreY(bottom);
    addCells(rest);

    close->onClick(this, [] { net::raise(config::BagEventList::CLOSE_SELL_BATCH); });
    sell->onClick(this, BatchSellLogic::sellHandler);
    batchSellData().ifBatchSell = true;
    setData();
}

// One row and one column fewer than would fit leave room for the gaps.
void BatchSellPane::addCells(const Area& room) {
    const double size = itemIconSize();
    const auto countFor = [size](double length) { return std::max(toInt(length / size) - 1, 1); };
    const auto gapFor = [size](double length, int32_t count) {
        return std::floor((length - count * size) / count);
    };
    // The counts go into the shared list, so isBatchFull() allows exactly as many entries as there
    // are cells.
    BatchSellData& list = batchSellData();
    list.ROW = countFor(room.height);
    list.COL = countFor(room.width);
    // With cells of 80, a room 500 wide gives 5 columns and a gap of 20, and one 330 high gives 3
    // rows and a gap of 30. The smaller gap, 20, serves both directions. The 0 covers a room
    // smaller than one cell.
    const double gap = std::max(std::min(gapFor(room.height, list.ROW), gapFor(room.width, list.COL)), 0.0);
    for (int32_t i = 0; i < list.ROW * list.COL; ++i) cells_.push_back(add<BatchSellItem>());
    placeGrid(cells_, uint32_t(list.COL), gap, gap).centre(room);
}

void BatchSellPane::setData() {
    const auto entries = batchSellData().entries.records();
    for (size_t i = 0; i < cells_.size(); ++i)
        cells_[i]->setItemVo(i < entries.size() ? entries[i] : nullptr);
    int64_t total = 0;
    // The product is widened before it is added up. 20 pieces at 150 add 3000; an entry without a
    // static row adds nothing.
    for (const auto& entry : entries)
        if (const auto* const row = entry->itemStaticVo()) total += int64_t(entry->amount) * row->price_out;
    total_->setText(total > 0 ? "出售总价:" + std::to_string(total) + "铜" : "");
}

void BatchSellPane::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    // The mark is cleared before closeBatch(), whose events then find the pane already closed. The
    // check above makes a second call harmless to a list that is in use again.
    batchSellData().ifBatchSell = false;
    BatchSellLogic::closeBatch();
}

} // namespace modules::bag

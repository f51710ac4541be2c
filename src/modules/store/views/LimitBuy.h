// The mall's first page: flash sales at the left, rare treasures at the right.
#pragma once

#include "modules/store/views/StoreCells.h"

namespace modules::store {

class LimitBuy final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showData();

private:
    using Cells = std::vector<Ref<LimitTileItem>>;
    // Adds a column's heading and its empty cells, and returns the room that is left below them.
    Area addColumn(Area column, const std::string& heading, Cells& cells, int count);

    Cells flashSales_, treasures_;
};

} // namespace modules::store

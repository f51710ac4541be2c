// A paged grid of item cells, with as many as fit into an area and a dot for each page below them.
//
//     grid_ = add<BagTurnPages>(area(), ItemPosType::CHAT);
//     grid_->setData(BagLogic::getChatBagDatas());
#pragma once

#include "modules/bag/BagItem.h"
#include "ui/UiTurnPages.h"

namespace modules::bag {

class BagTurnPages : public ui::UiTurnPages {
public:
    // A kind of cell that shows something else than the hero's items overrides setData().
    explicit BagTurnPages(const ui::Area& area, uint32_t displayPos = ItemPosType::BAG,
                          ui::Kind<BagItem> cells = ui::kind<BagItem>());
    void construct() override;

private:
    ui::Area area_;
};

} // namespace modules::bag

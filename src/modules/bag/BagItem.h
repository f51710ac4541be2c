// The cell of an item that the hero owns. What a tap and a double tap do depends on where it is shown.
#pragma once

#include "modules/bag/BagNetAction.h"
#include "widgets/ItemIcon.h"

namespace modules::bag {

class BagItem : public widgets::ItemIcon {
public:
    BagItem();

    uint32_t displayPos = ItemPosType::BAG;
    int32_t id() const { return itemVo() ? itemVo()->id : 0; } // 0 while it is empty

    // Shows the item with this id, from the bag or from what the hero wears.
    void setData(uint32_t itemId) override;
    // Marks the item as worn, for grids that show worn items among the others.
    void setInRoleEquip(bool flag);
    bool isInRoleEquip() const { return worn_; }

    void clicked() override;
    void doubleClicked() override;
    void clear() override;

protected:
    void onComplete() override;

private:
    bool worn_ = false;
    platform::Ref<platform::DisplayObject> wornMark_;
};

} // namespace modules::bag

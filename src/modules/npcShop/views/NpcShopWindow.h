// An NPC's shop: its goods and the price of those tapped last at the left, the hero's bag at the right.
#pragma once

#include "modules/bag/Bag.h"
#include "modules/bag/BagTurnPages.h"
#include "widgets/View.h"

namespace modules::npcShop {

class NpcShopWindow final : public Live<NormalWindow> {
public:
    static constexpr std::string_view NAME = "NpcShopWindow";

    NpcShopWindow() : Live("商 店") {}
    void construct() override;

    void showData();
    void showPriceOf(int32_t itemType);
    void refreshBag() { bag_->refreshNow(); }

private:
    void addGoods(Area half);
    void refresh() override; // the price

    Ref<bag::BagTurnPages> goods_;
    Ref<bag::Bag> bag_;
    Ref<UiLabel> price_;
    int32_t pricedType_ = 0;
};

} // namespace modules::npcShop

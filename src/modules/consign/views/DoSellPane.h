// The window in which a bag item is put on sale: the item with its count and price, beside the bag.
#pragma once

#include "widgets/InputLabels.h"
#include "widgets/ItemIcon.h"
#include "widgets/View.h"

namespace modules::consign {

class DoSellPane final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "DoSellPane";

    DoSellPane() : NormalWindow("我要寄售") {}
    void construct() override;
    void dispose(bool flag = false) override;

    void bagToConsign(const config::ItemVo& item);
    // Empties the pane after a sale, unless another item has been chosen meanwhile.
    void clear();

private:
    void addItemBox(const Area& box);
    void addForm(const Area& form);
    void empty();
    void followBag();
    void onCount(uint32_t count);
    void showUnitPrice();

    Ref<ItemIcon> icon_;
    Ref<UiLabel> name_, level_, unitPrice_;
    Ref<InputLabel> count_, total_;
    Ref<UiButton> sell_;
};

} // namespace modules::consign

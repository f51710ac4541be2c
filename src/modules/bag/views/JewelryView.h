// The jewelry that the hero wears, its bonuses and its combat power.
#pragma once

#include "modules/bag/JewelryBonuses.h"
#include "modules/bag/views/EquipSlots.h"

namespace modules::bag {

class JewelryView : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void showData();

private:
    Ref<EquipSlots> slots_;
    Ref<JewelryBonuses> bonuses_;
    Ref<MarkupLabel> score_;
};

} // namespace modules::bag

// Another player's figure amid his equipment or his jewelry, above his attributes.
#pragma once

#include "modules/bag/JewelryBonuses.h"
#include "modules/bag/RoleAnimation.h"
#include "modules/playerDetails/views/PropTable.h"
#include "widgets/ItemIcon.h"

namespace modules::playerDetails {

class PlayerDetail final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;
    void addFigure(Area stage);
    void addCells(const Area& around);
    // Refills the cells for the selected tab; runs on a tab change and from refresh().
    void showItems();
    // Receives the record requested by a press on a cell, and shows it only if a cell still holds
    // that item.
    void showTip(const Ref<config::ItemVo>& record);

    Ref<bag::RoleAnimation> figure_;
    Ref<UiTabButtons> tabs_;
    // The index of a cell is its column in the positions table.
    std::vector<Ref<ItemIcon>> cells_;
    Ref<bag::JewelryBonuses> bonuses_;
    Ref<UiLabel> jewelryScore_;
    Ref<PropTable> attributes_;
};

} // namespace modules::playerDetails

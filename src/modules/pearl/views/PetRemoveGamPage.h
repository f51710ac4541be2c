// The tab that takes the ticked pearls out of a card.
#pragma once

#include "modules/pearl/views/PearlCells.h"
#include "widgets/InsertSelectItem.h"

namespace modules::pearl {

class PetRemoveGamPage final : public PearlTabPage {
public:
    explicit PetRemoveGamPage(const Area& area) : PearlTabPage(area, stores::PearlTab::takeOut) {}
    void construct() override;

private:
    void reset() override;
    void chooseCard(petCard::PetCardVo& card) override;
    // The id is passed by value, so it survives the reset inside showAgain() that clears the card.
    // The rows are rebuilt with every tick set.
    void showSlots() override { showAgain(cardId()); }
    void returnBeadAction(const net::PetCardOperateReceVo& answer) override;
    void updateButton();
    void press();

    // Row i shows slot i of the chosen card; press() relies on this order.
    std::vector<Ref<InsertSelectItem>> rows_;
    Ref<YellowButton> button_;
};

} // namespace modules::pearl

// The cells and rows that show pearls, and the base of the pearl page's three tabs.
#pragma once

#include "modules/petCard/PearlLogic.h"
#include "modules/petCard/PetCardIcon.h"
#include "modules/petCard/PetLayout.h"
#include "stores/PearlData.h"
#include "widgets/InsertItem.h"
#include "widgets/ItemIcon.h"

namespace modules::pearl {

using config::ItemVo;
using petCard::PetLayout;

// A pearl, framed in its own colour instead of that of its type.
class PearlIcon : public ItemIcon {
public:
    // Without a callback a tap opens the pearl's detail box.
    explicit PearlIcon(std::function<void()> onTap = {}) : onTap_(std::move(onTap)) {}
    void construct() override;

    void setItemVo(Ref<ItemVo> pearl) override;
    void clicked() override;

private:
    std::function<void()> onTap_;
};

// A cell of the pearl bag. It is dimmed when the tab that is shown cannot use its pearl.
class SubCardItem final : public PearlIcon {
public:
    void construct() override;
    void setData(uint32_t itemId) override;
    void doubleClicked() override;

    double getWidth() const override { return bgWidth_; }
    double getHeight() const override { return bgHeight_; }
};

// A tab starts empty each time it is shown.
class PearlTabPage : public UiPage {
public:
    PearlTabPage(const Area& area, stores::PearlTab tab) : UiPage(area), tab_(tab) {}
    void construct() override;

protected:
    virtual void reset() = 0;
    virtual void chooseCard(petCard::PetCardVo& card) = 0;
    virtual void returnBeadAction(const net::PetCardOperateReceVo& answer) = 0;
    virtual void showSlots() {} // those of the chosen card, as the store has them
    void onStageChanged(bool onStage) override;

    // The cell of the chosen card; a tap on it resets the tab.
    void addCardCell();
    int32_t cardId() const { return card_->cardVo() ? card_->cardVo()->cardId : 0; }
    // Whether the player has chosen another card since he sent the request about this one.
    bool hasMovedOnFrom(int32_t card) const { return cardId() != 0 && cardId() != card; }
    // Resets the tab and chooses the card anew, if the hero still has it.
    void showAgain(int32_t cardId);
    Ref<YellowButton> addButton(const PetLayout& layout, Area& rest, std::string label);

    // Fills an area with the card's cell and, below it, a strip for each of its slots.
    void addCardWithSlots(const PetLayout& layout, Area rest);
    // Shows a slot in a row, and puts the row on its strip.
    void showSlot(const Ref<InsertItem>& row, petCard::BeadSlot slot, size_t index) const;

    Ref<petCard::PetCardIcon> card_;

private:
    stores::PearlTab tab_;
    std::vector<Area> strips_;
};

} // namespace modules::pearl

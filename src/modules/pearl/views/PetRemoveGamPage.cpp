/*
 * Lists the slots of a chosen card as rows with ticks and asks the server to empty the ticked
 * ones. chooseCard() builds the rows, a change of tick updates the button, and press() matches the
 * rows with the store's slots by index. The answer chooses the card again, which rebuilds the
 * rows.
 */
#include "modules/pearl/views/PetRemoveGamPage.h"

#include "modules/petCard/PetCardNetAction.h"

namespace modules::pearl {

namespace PearlLogic = petCard::PearlLogic;

void PetRemoveGamPage::construct() {
    PearlTabPage::construct();
    const PetLayout layout;
    Area rest = area();
    button_ = addButton(layout, rest, " 摘 取 ");
    addCardWithSlots(layout, rest);
    button_->onClick(this, &PetRemoveGamPage::press);
}

void PetRemoveGamPage::reset() {
    card_->showCard(nullptr);
    for (auto& row : rows_) drop(row);
    rows_.clear();
}

void PetRemoveGamPage::chooseCard(petCard::PetCardVo& card) {
    reset();
    card_->showCard(&card);
    for (const petCard::BeadSlot slot : PearlLogic::getEmbleIds(card.cardId)) {
        const auto row = add<InsertSelectItem>();
        // The row is not in the list yet, so the list's size is its index: 0 for the first.
        showSlot(row, slot, rows_.size());
        // Ticked before onSelect is set; the button is updated once after the loop.
        row->setItemSelected(true);
        row->onSelect = [this] { updateButton(); };
        rows_.push_back(row);
    }
    updateButton();
}

void PetRemoveGamPage::returnBeadAction(const net::PetCardOperateReceVo& answer) {
    const int32_t card = answer.data1;
    if (answer.action == answer.MSG_RETURN_TAKEOUTBEAD && !hasMovedOnFrom(card)) showAgain(card);
}

void PetRemoveGamPage::updateButton() {
    button_->setEnabled(std::ranges::any_of(rows_, [](const auto& row) { return row->itemSelected(); }));
}

void PetRemoveGamPage::press() {
    if (cardId() == 0 || PearlLogic::mustWait()) return;
    if (PearlLogic::getCardBeadNum(cardId()) == 0) return hint("无镶嵌灵珠，不可摘取");
    const std::vector<petCard::BeadSlot> slots = PearlLogic::getEmbleIds(cardId());
    std::vector<int32_t> ticked;
    // The slots are read afresh, so their number may differ from the rows. Ticks on empty slots
    // are skipped.
    for (size_t i = 0; i < std::min(rows_.size(), slots.size()); ++i)
        if (rows_[i]->itemSelected() && slots[i].hasPearl()) ticked.push_back(int32_t(slots[i].value));
    if (ticked.empty()) return hint("请勾选需要摘取的灵珠");
    petCard::PetCardNetAction::requestTakeOutBeads(cardId(), ticked);
}

} // namespace modules::pearl

/*
 * Sets a chosen pearl into a chosen card. The card comes through the base class and the pearl
 * through suspendPearItem; press() sends both ids. The answer starts a flight of the pearl's
 * picture to the card, and the slots are drawn again when it ends. The chosen card's id is also
 * kept in the shared pearl data, from which the bag list is built.
 */
#include "modules/pearl/views/PetAddGamPage.h"

#include "modules/petCard/PetCardLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "stores/BagCustomItems.h"
#include "widgets/InlayFlight.h"

namespace modules::pearl {

namespace PearlLogic = petCard::PearlLogic;

void PetAddGamPage::construct() {
    PearlTabPage::construct();
    const PetLayout layout;
    const double gap = layout.gap();
    Area rest = area();
    addButton(layout, rest, " 镶 嵌 ")->onClick(this, &PetAddGamPage::press);

    pearl_ = add<PearlIcon>([this] { dropPearl(); });
    pearl_->setName("chosenPearl");
    const Area line = rest.cutBottom(itemIconSize() + 2 * gap, gap);
    addCardWithSlots(layout, rest);
    petCard::addLineAbove(*this, line);
    place(pearl_).left(line, line.width / 6).centreY(line);
    description_ = add<Paragraph>(line.width / 2, "", colours::white, layout.infoSize);
    slots_ = add<UiPage>();

    stores::PearlLinkManager::suspendPearItem.on(this, &PetAddGamPage::choosePearl);
}

void PetAddGamPage::reset() {
    showCard(nullptr);
}

void PetAddGamPage::onStageChanged(bool onStage) {
    // The base call resets the tab; a flight left from the last showing is dropped as well.
    PearlTabPage::onStageChanged(onStage);
    if (onStage) drop(flying_);
}

void PetAddGamPage::showCard(petCard::PetCardVo* card) {
    dropPearl();
    card_->showCard(card);
    showSlots();
    // exchange() stores the new id and returns the old one. Going from card 7 to 9 raises the
    // signal, while choosing 9 again does not.
    if (std::exchange(stores::pearlData().addGamCardId, cardId()) != cardId())
        stores::PearlLinkManager::embedCardChanged();
}

void PetAddGamPage::showSlots() {
    slots_->disposeChildren();
    const std::vector<petCard::BeadSlot> slots = PearlLogic::getEmbleIds(cardId());
    for (size_t i = 0; i < slots.size(); ++i) showSlot(slots_->add<InsertItem>(), slots[i], i);
}

void PetAddGamPage::choosePearl(const ItemVo& pearl, int32_t boxType) {
    if (boxType != SuspendeBoxType::PEARL_XQ) return;
    // The refusal depends on the card as well as the pearl, so showCard() drops the pearl whenever
    // the card changes.
    if (const auto refusal = PearlLogic::embedRefusal(cardId(), pearl.type); !refusal.empty())
        return hint(refusal);
    // The cell takes the store's own record by id, because the argument is just a reference that
    // belongs to the caller.
    pearl_->setItemVo(stores::CustomPools::bagCustomItems().getItemVoById(pearl.id));
    description_->setHtmlText(inItemColour(pearl.type, itemName(pearl.type)) + "\n" +
                              PearlLogic::bonusText(pearl.level));
    place(description_).rightOf(pearl_, PetLayout().gap()).centreY(pearl_);
}

void PetAddGamPage::dropPearl() {
    pearl_->setItemVo(nullptr);
    description_->setHtmlText("");
}

void PetAddGamPage::press() {
    if (PearlLogic::mustWait()) return;
    if (cardId() == 0) return hint("请选择需要镶嵌的梦灵");
    if (!pearl_->itemVo()) return hint("请选择需要镶入的灵珠");
    petCard::PetCardNetAction::requestEmbedBead(cardId(), pearl_->itemVo()->id);
}

// The pearl is forgotten at once, so that it cannot be sent again while its picture flies into the card.
void PetAddGamPage::returnBeadAction(const net::PetCardOperateReceVo& answer) {
    const int32_t card = answer.data1;
    if (answer.action != answer.MSG_RETURN_EMBEDBEAD || hasMovedOnFrom(card)) return;
    const Picture& icon = pearl_->getIcon();
    // With no picture to fly, the card is simply chosen anew, which also redraws its slots.
    if (!icon.bitmap()) return showAgain(card);

    drop(flying_);
    // The flight gets a picture of its own, as icon refers to the cell that dropPearl() empties
    // below.
    const auto picture = make<Picture>(icon.bitmap());
    place(picture).size(icon.width(), icon.height());
    flying_ = add<InlayFlight>(picture, pearl_, card_, Callback<>(this, &PetAddGamPage::showSlots));
    dropPearl();
}

} // namespace modules::pearl

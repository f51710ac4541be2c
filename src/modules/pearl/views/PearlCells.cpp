/*
 * Implements pearl cells and the behaviour that the furnace, embed and take-out tabs share. A
 * double tap in the bag raises suspendPearItem with a box type, by which a tab knows whether the
 * pearl is meant for it. Cards arrive through cardPearItem, which the base filters before it calls
 * the tab's chooseCard(). Server answers and card updates reach a tab while it is on the stage.
 */
#include "modules/pearl/views/PearlCells.h"

#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetCardLogic.h"
#include "modules/petCard/PetCardNetAction.h"
#include "stores/BagCustomItems.h"

namespace modules::pearl {

using stores::PearlLinkManager;

namespace PearlLogic = petCard::PearlLogic;

static uint32_t boxTypeOfTab() {
    // Indexed by the PearlTab value, so the order must match that enum. The furnace tab takes
    // PEARL_LL and the embed tab PEARL_XQ.
    constexpr uint32_t types[] = {SuspendeBoxType::PEARL_LL, SuspendeBoxType::PEARL_XQ,
                                  SuspendeBoxType::STORE_ITEM};
    return types[size_t(stores::pearlData().pearlType)];
}

void PearlIcon::construct() {
    ItemIcon::construct();
    isNeedDetail = false;
    itemPosType = SuspendeBoxType::STORE_ITEM;
}

void PearlIcon::setItemVo(Ref<ItemVo> pearl) {
    ItemIcon::setItemVo(pearl);
    // This follows the base call so that the pearl's own colour has the last word on the frame.
    if (pearl) setColorFrame(int32_t(pearl->color));
}

void PearlIcon::clicked() {
    if (!onTap_) return ItemIcon::clicked();
    hideSuspendedBox();
    if (itemVo()) onTap_();
}

void SubCardItem::construct() {
    PearlIcon::construct();
    removeClickEvent();
}

void SubCardItem::setData(uint32_t itemId) {
    // The pearl is looked up first, since the steps after the early return read it. An id that is
    // not in the bag leaves the cell without a pearl.
    setItemVo(stores::CustomPools::bagCustomItems().getItemVoById(int32_t(itemId)));
    PearlIcon::setData(itemId);
    if (!itemVo()) return;
    itemPosType = boxTypeOfTab();
    setNum(itemVo()->amount);
    setEnabled(PearlLogic::suitsTab(*itemVo()));
}

void SubCardItem::doubleClicked() {
    const Ref<ItemVo> pearl = itemVo();
    if (!pearl || !enabled()) return;
    hideSuspendedBox();
    PearlLinkManager::suspendPearItem(*pearl, int32_t(itemPosType));
}

void PearlTabPage::construct() {
    UiPage::construct();
    PearlLinkManager::cardPearItem.on(this, [this](int32_t id) {
        petCard::PetCardVo* const card = petCard::PetCardLogic::card(id);
        // The signal reaches every tab that listens, so a tab takes the card only when it is the
        // current one and no request is pending.
        if (card && stores::pearlData().pearlType == tab_ && !PearlLogic::mustWait()) chooseCard(*card);
    });
    PearlLinkManager::returnBeadAction.on(this, [this](const net::PetCardOperateReceVo& answer) {
        if (stage()) returnBeadAction(answer);
    });
    // The card's record may also come after the answer.
    petCard::PetCardLinkManager::updateCard.on(this, [this](int32_t id) {
        // While a request is pending the slots stay as they are; the answer refreshes them.
        if (stage() && id == cardId() && !petCard::PetCardNetAction::isWaiting()) showSlots();
    });
}

void PearlTabPage::onStageChanged(bool onStage) {
    if (onStage) reset();
}

void PearlTabPage::addCardCell() {
    card_ = add<petCard::PetCardIcon>(
        petCard::CardCellRules{.onTap = [this](const petCard::CardRef&) { reset(); }});
    card_->setName("chosenCard");
}

void PearlTabPage::showAgain(int32_t cardId) {
    reset();
    // The choice goes through the signal, so its checks apply again. A card that is gone leaves
    // the tab empty.
    PearlLinkManager::cardPearItem(cardId);
}

Ref<YellowButton> PearlTabPage::addButton(const PetLayout& layout, Area& rest, std::string label) {
    const auto button = add<YellowButton>(std::move(label), fontSize(20));
    button->setName("pearlButton");
    place(button).centre(rest.cutBottom(layout.barHeight + layout.gap()));
    return button;
}

void PearlTabPage::addCardWithSlots(const PetLayout& layout, Area rest) {
    // A strip gets at most a fifth of the height: with a bar of 40, a gap of 8 and a height of 200
    // it is min(48, 40) = 40.
    const double gap = layout.gap(), stripHeight = std::min(layout.barHeight + gap, rest.height / 5);
    Area column = rest.cutBottom(PearlLogic::MAXBEAD * stripHeight);
    for (int32_t slot = 0; slot < PearlLogic::MAXBEAD; ++slot) {
        const Area strip = column.cutTop(stripHeight).inset(0, gap / 2);
        place(add<Background>("SubBg9")).fill(strip);
        // Strips are appended in slot order, and showSlot() finds them by index, so this method
        // must run once per page.
        strips_.push_back(strip.inset(2 * gap, 0));
    }
    place(add<Picture>(skin("PearlFurnace"))).fill(rest.centred(rest.height, rest.height));
    addCardCell();
    place(card_).centre(rest);
}

void PearlTabPage::showSlot(const Ref<InsertItem>& row, petCard::BeadSlot slot, size_t index) const {
    // An empty slot shows the OPEN_STONE picture and gets no title here.
    row->showData(slot.hasPearl() ? slot.type() : config::ItemConfig::OPEN_STONE);
    if (slot.hasPearl())
        row->setTitle(inItemColour(slot.type(), itemName(slot.type())) + " " +
                      PearlLogic::bonusText(slot.level()));
    place(row).left(strips_.at(index)).centreY(strips_.at(index));
}

} // namespace modules::pearl

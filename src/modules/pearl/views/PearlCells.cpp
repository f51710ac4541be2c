#include "modules/pearl/views/PearlCells.h"

#include "modules/petCard/PetCardLogic.h"
#include "stores/BagCustomItems.h"

namespace modules::pearl {

static uint32_t boxTypeOfTab() {
    constexpr uint32_t types[] = {SuspendeBoxType::PEARL_LL, SuspendeBoxType::PEARL_XQ,
                                  SuspendeBoxType::STORE_ITEM};
    return types[size_t(pearlData().pearlType)];
}

void PearlIcon::construct() {
    ItemIcon::construct();
    isNeedDetail = false;
    itemPosType = SuspendeBoxType::STORE_ITEM;
}

void PearlIcon::setItemVo(Ref<ItemVo> pearl) {
    ItemIcon::setItemVo(pearl);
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
        if (card && pearlData().pearlType == tab_ && !PearlLogic::mustWait()) chooseCard(*card);
    });
    PearlLinkManager::returnBeadAction.on(this, [this](const net::PetCardOperateReceVo& answer) {
        if (stage()) returnBeadAction(answer);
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
    PearlLinkManager::cardPearItem(cardId);
}

Ref<YellowButton> PearlTabPage::addButton(const PetLayout& layout, Area& rest, std::string label) {
    const auto button = add<YellowButton>(std::move(label), fontSize(20));
    button->setName("pearlButton");
    place(button).centre(rest.cutBottom(layout.barHeight + layout.gap()));
    return button;
}

void PearlTabPage::showSlot(const Ref<InsertItem>& row, BeadSlot slot, const Area& column, size_t index) {
    row->showData(slot.hasPearl() ? slot.type() : config::ItemConfig::OPEN_STONE);
    if (slot.hasPearl())
        row->setTitle(inItemColour(slot.type(), itemName(slot.type())) + " " +
                      PearlLogic::bonusText(slot.level()));
    const double step = column.height / PearlLogic::MAXBEAD;
    const Area line{column.x, column.y + double(index) * step, column.width, step};
    place(row).left(line, line.width / 6).centreY(line);
}

} // namespace modules::pearl

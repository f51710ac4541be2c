/*
 * Runs the furnace in two modes that share one set of widgets. Choosing a card switches to
 * smelting and choosing a pearl switches to merging; both then show a preview of the result.
 * press() sends the request that fits the mode, and a matching answer clears the cells. setMode()
 * always resets first, so a choice must be put into its cell after that call.
 */
#include "modules/pearl/views/PetPearlPage.h"

#include "modules/petCard/PetCardNetAction.h"
#include "stores/BagCustomItems.h"

namespace modules::pearl {

namespace {

constexpr size_t descriptionLines = 2;
// Indexed by Mode, so the smelt entry must come first and the merge entry second.
constexpr struct {
    const char* button;
    const char* notes[4]; // the description, then the limits
} modes[] = {
    {" 炼 灵 ",
     {"镶嵌灵珠可以激活组合效果", "灵珠等级越高，增加属性越高", "获得灵珠等级=梦灵等级/10",
      "30级以下梦灵无法熔炼"}},
    {" 合 成 ", {"消耗两颗相同的灵珠熔炼", "获得更高一级的同类灵珠", "数量不足将无法熔炼", ""}},
};

} // namespace

void PetPearlPage::construct() {
    PearlTabPage::construct();
    const PetLayout layout;
    const double gap = layout.gap();
    Area rest = area();
    layout.addTitle(*this, rest, " 熔 炉 ", true);
    button_ = addButton(layout, rest, modes[smelt].button);
    const double notesHeight = descriptionLines * (layout.noteSize + gap) + gap;
    // The limits are cut off first and so lie at the bottom, with the description directly above
    // them.
    Area limits = rest.cutBottom(notesHeight), description = rest.cutBottom(notesHeight);
    petCard::addLineAbove(*this, limits);
    limits.cutTop(gap);
    // Notes 0 and 1 go to the description and notes 2 and 3 to the limits. setMode() later fills
    // them by the same index.
    for (size_t i = 0; i < std::size(modes[smelt].notes); ++i)
        notes_.push_back(i < descriptionLines ? layout.addNote(*this, description, "", colours::cyan)
                                              : layout.addNote(*this, limits, "", colours::title));
    addCells(layout, rest);

    button_->onClick(this, &PetPearlPage::press);
    stores::PearlLinkManager::suspendPearItem.on(this, &PetPearlPage::choosePearl);
}

void PetPearlPage::addCells(const PetLayout& layout, Area rest) {
    const double side = std::min(rest.width, rest.height);
    place(add<Picture>(skin("PearlFurnace"))).fill(rest.centred(side, side));
    place(add<Picture>(skin("Arrow5"))).size(2 * layout.titleSize, 2 * layout.titleSize).centre(rest);
    addCardCell();
    pearl_ = add<PearlIcon>([this] { reset(); });
    result_ = add<PearlIcon>();
    result_->setName("resultPearl");
    // The furnace and the arrow are centred before this cut, so they span both halves. Afterwards
    // rest is the right half, where the result goes.
    const Area left = rest.cutLeft(rest.width / 2);
    place(card_).centre(left);
    // The card and the pearl share one spot; setMode() makes just one of them visible.
    place(pearl_).centre(left);
    place(result_).centre(rest);
    leftName_ = add<MarkupLabel>("", colours::white, layout.infoSize);
    rightName_ = add<MarkupLabel>("", colours::white, layout.infoSize);
    for (const auto& name : {leftName_, rightName_}) name->setFilters(UiUtils::stroke());
    place(leftName_).below(card_, 2).centreX(card_);
    place(rightName_).below(result_, 2).centreX(result_);
}

void PetPearlPage::reset() {
    card_->showCard(nullptr);
    pearl_->setItemVo(nullptr);
    result_->setItemVo(nullptr);
    leftName_->setHtmlText("");
    rightName_->setHtmlText("");
}

void PetPearlPage::onStageChanged(bool onStage) {
    // setMode() includes the reset, so the base version is not needed. The tab thus opens in
    // smelting mode whatever it showed before.
    if (onStage) setMode(smelt);
}

void PetPearlPage::setMode(Mode mode) {
    reset();
    mode_ = mode;
    card_->setVisible(mode == smelt);
    pearl_->setVisible(mode == merge);
    button_->setLabel(modes[mode].button);
    for (size_t i = 0; i < notes_.size(); ++i) notes_[i]->setText(modes[mode].notes[i]);
}

void PetPearlPage::chooseCard(petCard::PetCardVo& card) {
    // This check comes before setMode(), so a refused card leaves the present choice untouched.
    // The lines below rely on both records being there.
    if (!config::ItemConfig::getItemStaticData(card.cardType) || !card.getStaticInfo())
        return hint("该梦灵不可炼灵");
    setMode(smelt);
    card_->showCard(&card);
    const std::string_view colour = GameConfig::channelColor(card.star);
    leftName_->setHtmlText(platform::coloured(colour, card.getStaticInfo()->name));
    rightName_->setHtmlText(platform::coloured(colour, itemName(card.cardType)));
    // The last two decimal digits hold the level: a param1 of 1207 gives 7.
    const int32_t pearlLevel = card.param1 % 100;
    showResult(card.cardType, card.star, pearlLevel);
}

void PetPearlPage::choosePearl(const ItemVo& pearl, int32_t boxType) {
    // Pearls meant for another tab are ignored. The wait is checked here because this signal,
    // unlike the one for cards, does not pass through the base's filter.
    if (boxType != SuspendeBoxType::PEARL_LL || petCard::PearlLogic::mustWait()) return;
    setMode(merge);
    pearl_->setItemVo(stores::CustomPools::bagCustomItems().getItemVoById(pearl.id));
    for (const auto& name : {leftName_, rightName_})
        name->setHtmlText(inItemColour(pearl.type, itemName(pearl.type)));
    // Merging keeps type and colour and raises the level by one, so a pearl of level 3 previews
    // level 4.
    showResult(pearl.type, int32_t(pearl.color), pearl.level + 1);
}

void PetPearlPage::showResult(int32_t type, int32_t colour, int32_t level) {
    const Ref<ItemVo> preview = itemOfType(type);
    // Colour and level go in before setItemVo(), which reads the colour for the frame.
    preview->color = uint32_t(colour);
    preview->level = level;
    result_->setItemVo(preview);
}

void PetPearlPage::returnBeadAction(const net::PetCardOperateReceVo& answer) {
    // The mode stays as it was, so the player can go on with another card or pearl of the same
    // kind.
    if (answer.action == answer.MSG_RETURN_SMELTBEAD || answer.action == answer.MSG_RETURN_BEADUPLEV) reset();
}

void PetPearlPage::press() {
    if (petCard::PearlLogic::mustWait()) return;
    const Ref<ItemVo>& pearl = pearl_->itemVo();
    if (mode_ == smelt) {
        if (cardId() == 0) return hint("请选择需要炼灵的梦灵");
        petCard::PetCardNetAction::requestSmeltBead(cardId());
    } else {
        if (!pearl) return hint("请选择需要合成的灵珠");
        // A count of 0 means that there is nothing to merge with, so no request is sent.
        if (petCard::PearlLogic::getUpLevBeadItemNum(*pearl) == 0) return hint("数量不足");
        petCard::PetCardNetAction::requestUpLevBead(pearl->id);
    }
}

} // namespace modules::pearl

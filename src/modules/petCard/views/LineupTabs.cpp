/*
 * Builds the pages beside the lineup: one lists what the current pet adds to the hero, the other
 * is a bag of resting cards. The bag serves main and vice cards with the same code, and isMain_
 * picks the texts, the data, the card lookup and the guide step. Taps go through the rules from
 * cellRules, and the guide handlers work on the bag's first cell.
 */
#include "modules/petCard/views/LineupTabs.h"

#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/LineupLogic.h"
#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetGuide.h"
#include "modules/petCard/PetLayout.h"
#include "stores/BagLinks.h"
#include "stores/PetCardRoles.h"
#include "stores/PetCustomRoles.h"
#include "widgets/Formats.h"

namespace modules::petCard {

using config::PetVo;
using stores::CustomPools;

namespace {

// Each entry ties a caption to a member of PetVo, so a new attribute needs only a new line. The
// labels in values_ are made in this order and found again by the same index.
constexpr struct {
    const char* caption;
    int32_t PetVo::*field;
    bool isPercentage = false; // kept in hundredths
    uint32_t colour = colours::white;
} attributes[] = {
    {"生命：", &PetVo::dwStrChg},
    {"法力：", &PetVo::dwIntChg},
    {"攻击：", &PetVo::dwStaChg, false, 0xfb2306},
    {"防御：", &PetVo::dwSpiChg},
    {"暴击：", &PetVo::dwCrit, true},
    {"防暴：", &PetVo::dwTough, true},
    {"命中：", &PetVo::dwhit, true},
    {"闪避：", &PetVo::dwDoge, true},
};

// Gives the owned main card of a type, or else a preview, so that types the player lacks have a
// face in the bag too.
CardRef mainCardOfType(int32_t type) {
    PetCardVo* const owned = CustomPools::petCardsPools().getMainByType(type);
    return owned ? CardRef(owned) : LineupLogic::previewOf(type);
}

} // namespace

void BasePropertyPage::construct() {
    LivePage::construct();
    const PetLayout layout;
    Area rest = area();
    layout.addTitle(*this, rest, "梦灵为主人增加属性")->setTextColor(colours::green);
    const double rowHeight = std::floor(rest.height / double(std::size(attributes)));
    for (const auto& attribute : attributes) {
        const Area row = rest.cutTop(rowHeight).inset(layout.gap(), layout.gap() / 2);
        place(add<Background>("SubBg9")).fill(row);
        const auto caption = add<UiLabel>(attribute.caption, colours::title, layout.infoSize);
        place(caption).left(row, 3 * layout.gap()).centreY(row);
        values_.push_back(add<UiLabel>("", attribute.colour, layout.infoSize));
        place(values_.back()).right(row, 3 * layout.gap()).centreY(row);
    }
    follow(stores::AnimalLinkManage::updatePet);
}

void BasePropertyPage::refresh() {
    const auto& pet = CustomPools::petCustomRoles().curPet;
    // The pet is tested in the loop condition, so without one nothing is dereferenced and the
    // labels are left alone.
    for (size_t i = 0; pet && i < values_.size(); ++i) {
        const int32_t value = (*pet).*attributes[i].field;
        // Dividing by 100.0 and not by 100 keeps the decimals: 1234 becomes 12.34 before the
        // percent sign is added.
        values_[i]->setText(attributes[i].isPercentage ? platform::numberText(value / 100.0) + "%"
                                                       : std::to_string(value));
    }
}

void LineupBag::construct() {
    LivePage::construct();
    const PetLayout layout;
    Area rest = area();
    title_ = layout.addTitle(*this, rest, "");
    title_->setTextColor(colours::yellow);
    layout.addNote(*this, rest, isMain_ ? "双击\"梦灵\"图标，替换当前主位梦灵" : "双击\"梦灵\"图标",
                   colours::cyan);
    layout.addNote(*this, rest, isMain_ ? "收集到的主位梦灵属性将累加生效" : "可将辅位梦灵放入空的阵位",
                   colours::cyan);
    rest.cutTop(layout.gap());
    addLineAbove(*this, rest);
    rest.cutTop(layout.gap());
    bag_ = add<CardBag>(rest, cellRules());
    bag_->setName("lineupBag");

    follow(PetCardLinkManager::updateCardList, PetCardLinkManager::updateCard);
    GuideManager::execute.on(this, &LineupBag::executeGuide);
    GuideManager::nextGuide.on(this, &LineupBag::nextGuide);
}

// One tap opens the details and reports the guide step; a double tap puts the card to work.
CardCellRules LineupBag::cellRules() {
    const auto open = [this](const CardRef& card) {
        showCardDetail(card);
        finishPetStep({guideStep()}, guideName());
    };
    // Refused while this bag's guide step is running, which is finished by opening a card. The
    // test for a positive cardId keeps previews of types not owned from being sent to work, and
    // isBright uses the same test.
    const auto putToWork = [this](const CardRef& card) {
        if (!LineupLogic::mustWait() && !atPetStep(guideStep()) && card->cardId > 0)
            LineupLogic::putToWork(*card, "辅位已满，请先召回辅位卡");
    };
    // The main bag is filled with types, so it needs mainCardOfType to find a card; the vice bag
    // is filled with card ids and passes no lookup.
    return {.onTap = open,
            .onDoubleTap = putToWork,
            .isBright = [](const PetCardVo& card) { return card.cardId > 0; },
            .cardOf = isMain_ ? mainCardOfType : nullptr};
}

// The taps, the sorting and the guide handlers all ask here, so each bag answers to a single step.
int32_t LineupBag::guideStep() const {
    return isMain_ ? Step::GUIDE_PET_FIVE : Step::GUIDE_PET_TWELVE;
}

// The room for main cards is the number of main types there are, while vice cards have the fixed
// limit CARDBAGMAX. The title counts resting cards, not cells, as the main bag is filled by type.
void LineupBag::refresh() {
    const auto& cards = CustomPools::petCardsPools();
    const std::vector<int32_t> resting = isMain_ ? cards.getRestMainIds() : cards.getRestViceIds();
    const int32_t room = isMain_ ? cards.staticMainIds.size() : petCardData().CARDBAGMAX;
    title_->setText("梦灵空间(" + outOf(resting.size(), room) + ")");
    bag_->setData(isMain_ ? PetCardLogic::sortMainCards(cards.getRestMainTypes(), atPetStep(guideStep()))
                          : PetCardLogic::sortViceCards(resting));
}

// The bag is refreshed first because the order of main cards depends on the guide step, and the
// hint has to point at the cell that is first now. An empty bag gets no hint.
void LineupBag::executeGuide() {
    if (!atPetStep(guideStep())) return;
    refreshNow();
    if (UiItem* const first = bag_->firstCell())
        GuideView::show(*first, isMain_ ? "点击选择主位梦灵" : "点击选择辅位梦灵", guideName());
}

void LineupBag::nextGuide() {
    if (atPetStep(guideStep()) && bag_->firstCell()) bag_->firstCell()->clicked();
}

} // namespace modules::petCard

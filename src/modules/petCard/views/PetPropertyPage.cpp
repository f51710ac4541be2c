/*
 * Lays out the lineup page in three columns: the main card with the lineup's power below it, a
 * grid of vice slots with a button to switch teams, and tabs with the attributes or the bags of
 * replacement cards. The constructing methods cut these columns from one shrinking area and keep
 * references to the parts. The refresh then fills the parts from the shared card pools, so the
 * page holds no card data of its own. Guide handlers point at tabs or select them, and a change of
 * tab reports the matching step as done.
 */
#include "modules/petCard/views/PetPropertyPage.h"

#include "config/TextHelpers.h"
#include "modules/petCard/CardPopUps.h"
#include "modules/petCard/LineupLogic.h"
#include "modules/petCard/PetCardData.h"
#include "modules/petCard/PetGuide.h"
#include "modules/petCard/views/LineupTabs.h"
#include "stores/BagLinks.h"
#include "stores/PetCardRoles.h"
#include "stores/PetCustomRoles.h"

namespace modules::petCard {

using stores::CustomPools;

namespace {

constexpr std::string_view guideName = "PuppetTabPage";
// These indexes follow the order of the tabs in addTabs, where index 0 is the attributes page. A
// tab moved there needs a new number here, or the guide points at the wrong button.
constexpr uint32_t mainBagTab = 1, viceBagTab = 2;

PetCardVo* mainCard() {
    return PetCardLogic::card(CustomPools::petCardsPools().workMainCard);
}

// The number belongs to the team that comes next, not to the current one, and counts from 1: a
// nextTeam() of 1 is written as the text for 2.
std::string switchLabel() {
    return "切换阵容" + config::StringUtil::getNumString(LineupLogic::nextTeam() + 1);
}

} // namespace

void PetPropertyPage::construct() {
    LivePage::construct();
    const PetLayout layout;
    Area rest = area();
    const double gap = layout.gap();
    // Each cut shrinks rest, so the order of these calls is the order of the columns from the
    // left. The widths are shares of the whole page width, not of what is left.
    addMainCard(layout, rest.cutLeft(std::round(getWidth() * layout["lineup"].number("main")), gap));
    addViceSlots(layout, rest.cutLeft(std::round(getWidth() * layout["lineup"].number("vice")), gap));
    addLineLeftOf(*this, rest);
    rest.cutLeft(gap);
    addTabs(layout, rest);

    using Links = PetCardLinkManager;
    follow(Links::updateCard, Links::updateCardList, Links::updateWorkList, Links::updateTeamIndex,
           stores::AnimalLinkManage::updatePet);
    GuideManager::execute.on(this, &PetPropertyPage::executeGuide);
    GuideManager::nextGuide.on(this, &PetPropertyPage::nextGuide);
}

void PetPropertyPage::addMainCard(const PetLayout& layout, Area column) {
    layout.addTitle(*this, column, "主位梦灵", true);
    Area footer = column.cutBottom(layout.barHeight);
    layout.addNote(*this, footer, "梦灵阵型战斗力：", colours::title);
    power_ = add<UiLabel>("", colours::yellow, layout.titleSize);
    power_->setName("lineupPower");
    place(power_).centre(footer);
    main_ = addCardFace(*this, column);
    main_->setName("mainCard");
    main_->on(CardIcon::CARD_CLICK, this, [](Event&) { showCardDetail(mainCard()); });
    main_->on(CardIcon::CARD_DOUBLECLICK, this, [](Event&) {
        // The card is looked up at the moment of the tap, so it is right after a switch of team
        // too. An empty main place does nothing.
        if (mainCard()) LineupLogic::sendToRest(*mainCard());
    });
}

void PetPropertyPage::addViceSlots(const PetLayout& layout, Area column) {
    // With eight slots this gives four rows. The division is whole, so the number of slots must
    // stay a multiple of the columns.
    constexpr uint32_t columns = 2, rows = stores::PetCardRoles::VICE_SLOTS / columns;
    layout.addTitle(*this, column, "辅位梦灵");
    switchTeam_ = add<YellowButton>(switchLabel(), layout.infoSize);
    place(switchTeam_).centre(column.cutBottom(layout.barHeight));
    switchTeam_->onClick(this, LineupLogic::switchTeam);

    for (int32_t slot = 1; slot <= stores::PetCardRoles::VICE_SLOTS; ++slot)
        slots_.push_back(add<ViceSlot>(slot));
    const double side = slots_.front()->getHeight();
    // Across there are three gaps, down there are four, and the smaller one is used for both so
    // that the grid fits. With 200 by 300 and a side of 60, that is min(80 / 3, 60 / 4) = 15.
    const double gap =
        std::min((column.width - columns * side) / (columns + 1), (column.height - rows * side) / rows);
    placeGrid(slots_, columns, gap, gap).centre(column);
}

void PetPropertyPage::addTabs(const PetLayout& layout, Area column) {
    const Area buttons = column.cutBottom(layout.barHeight);
    tabs_ = add<FreeTabView>(
        column, buttons,
        std::vector{tab<BasePropertyPage>("梦灵阵型属性").withId("BasePropertyPage"),
                    tab<LineupBag>("更换主位梦灵", LineupBag::Kind::main).withId("MainCardBag"),
                    tab<LineupBag>("更换辅位梦灵", LineupBag::Kind::vice).withId("PetCardsBag")});
    tabs_->on(events::CHANGE, this, &PetPropertyPage::tabChanged);
}

void PetPropertyPage::refresh() {
    showOnFace(*main_, mainCard());
    for (const auto& slot : slots_) slot->refresh();
    switchTeam_->setLabel(switchLabel());
    // Without a current pet the label keeps its last text, which is empty at first.
    if (const auto& pet = CustomPools::petCustomRoles().curPet) power_->setText(std::to_string(pet->dwScore));
}

void PetPropertyPage::tabChanged() {
    if (tabs_->selectIndex() == mainBagTab) finishPetStep({Step::GUIDE_PET_FOUR}, guideName);
    if (tabs_->selectIndex() == viceBagTab) finishPetStep({Step::GUIDE_PET_ELEVEN}, guideName);
}

void PetPropertyPage::executeGuide() {
    if (atPetStep(Step::GUIDE_PET_FOUR))
        GuideView::show(tabs_->button(mainBagTab), "点击更换主位梦灵", guideName);
    if (atPetStep(Step::GUIDE_PET_ELEVEN))
        GuideView::show(tabs_->button(viceBagTab), "点击更换辅位梦灵", guideName);
}

// PuppetPage listens to the same signal, and each page acts only on the steps that concern its own
// tabs.
void PetPropertyPage::nextGuide() {
    if (atPetStep(Step::GUIDE_PET_FOUR)) tabs_->setSelectIndex(mainBagTab);
    if (atPetStep(Step::GUIDE_PET_ELEVEN)) tabs_->setSelectIndex(viceBagTab);
}

} // namespace modules::petCard

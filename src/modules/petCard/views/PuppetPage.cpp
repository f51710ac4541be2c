/*
 * Hosts the pet-card sub-pages and keeps the shared petCardData in step with the one that is
 * shown. Each change of tab stores the new index, clears the data that the last page left, and
 * reports a guide step if the tab was the one asked for. The guide handlers work on the same strip
 * of buttons, addressed through PetTab. Disposal puts the shared data back, since it outlives the
 * page.
 */
#include "modules/petCard/views/PuppetPage.h"

#include "modules/pearl/PearlPages.h"
#include "modules/petCard/PetGuide.h"
#include "modules/petCard/views/GrowPage.h"
#include "modules/petCard/views/LotteryPage.h"
#include "modules/petCard/views/MyCardsPage.h"
#include "modules/petCard/views/PetPropertyPage.h"
#include "modules/petCard/views/StrengthenPage.h"
#include "stores/Queries.h"
#include "widgets/Panels.h"

namespace modules::petCard {

namespace {

constexpr std::string_view guideName = "PetTabPage";

Tab withPicture(Tab page, std::string id, std::string_view normal, std::string_view down) {
    return std::move(page).withId(std::move(id)).withButton(pictureButton(normal, down));
}

// Either condition is enough: a hero of level 30 gets the lottery too once the guide has come to
// GUIDE_PET_SERVER.
bool isLotteryOpen() {
    constexpr int32_t openingLevel = 35;
    return stores::heroLevel() >= openingLevel || guide::GuideData::secGuideStep >= Step::GUIDE_PET_SERVER;
}

// The order must match PetTab, because tabChanged casts the tab index to it and button() casts it
// back. The lottery's visibility is decided once, when this list is built.
std::vector<Tab> subPages() {
    return {withPicture(tab<PetPropertyPage>(""), "PetPropertyPage", "PetTabNormal1", "PetTabDown1"),
            withPicture(tab<GrowPage>(""), "PetGrowPage", "PetTabNormal2", "PetTabDown2"),
            withPicture(tab<StrengthenPage>(""), "PetStrengthenPage", "StrengthenBtnNorml1",
                        "StrengthenBtnDown1"),
            withPicture({"", pearl::makeSubCardsPage}, "SubCardsPage", "PuppetTabNormal3", "PuppetTabDown3"),
            withPicture(tab<MyCardsPage>(""), "MyCardsPage", "PuppetTabNormal2", "PuppetTabDown2"),
            withPicture(tab<LotteryPage>(""), "LotteryPage", "PuppetTabNormal1", "PuppetTabDown1")
                .shownIf(isLotteryOpen())};
}

} // namespace

void PuppetPage::construct() {
    UiPage::construct();
    const PetLayout layout;
    Area rest = area();
    const Area strip = rest.cutRight(layout.number("strip"));
    place(add<Background>("SubBg9")).fill(strip);
    addLineLeftOf(*this, strip);
    tabs_ = add<FreeTabView>(rest.inset(layout.gap()), strip.inset(0, 2 * layout.gap()), subPages());

    tabs_->on(events::CHANGE, this, &PuppetPage::tabChanged);
    GuideManager::execute.on(this, &PuppetPage::executeGuide);
    GuideManager::nextGuide.on(this, &PuppetPage::nextGuide);
    // Brings the shared data and the guide in line with the page shown at the start, for which the
    // player has changed no tab.
    tabChanged();
}

void PuppetPage::dispose(bool flag) {
    // A second call must not reset the shared data again, as another page may be using it by then.
    if (disposed()) return;
    petCardData().curPetIndex = PetTab::lineup;
    petCardData().clearData();
    UiPage::dispose(flag);
}

void PuppetPage::tabChanged() {
    const auto shown = petCardData().curPetIndex = PetTab(tabs_->selectIndex());
    petCardData().clearData();
    // The reset has to follow clearData, so that the strengthen page sets up its selection on
    // cleared data.
    if (auto* const strengthen = dynamic_cast<StrengthenPage*>(tabs_->currentPage())) strengthen->reset();
    if (shown == PetTab::lottery) finishPetStep({Step::GUIDE_PET_SERVER}, guideName);
    if (shown == PetTab::lineup) finishPetStep({Step::GUIDE_PET_TEN}, guideName);
}

void PuppetPage::executeGuide() {
    if (atPetStep(Step::GUIDE_PET_SERVER)) {
        // The button may have been built hidden, and the guide needs a visible one to point at.
        button(PetTab::lottery).setVisible(true);
        GuideView::show(button(PetTab::lottery), "点击去祈灵", guideName);
    }
    if (atPetStep(Step::GUIDE_PET_TEN)) GuideView::show(button(PetTab::lineup), "点击属性", guideName);
}

void PuppetPage::nextGuide() {
    if (atPetStep(Step::GUIDE_PET_SERVER)) tabs_->setSelectIndex(uint32_t(PetTab::lottery));
    if (atPetStep(Step::GUIDE_PET_TEN)) tabs_->setSelectIndex(uint32_t(PetTab::lineup));
}

} // namespace modules::petCard

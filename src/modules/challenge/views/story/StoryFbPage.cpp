/*
 * Builds the story tab by cutting strips off one rectangle, and joins the chapter pages on the
 * left to the details on the right. Construction also requests the story data, and a new day
 * repeats the request. The tutorial signal and the page's arrival on the stage both lead to
 * executeGuide, which moves the two parts through goToPage.
 */
#include "modules/challenge/views/story/StoryFbPage.h"

#include "modules/challenge/StoryFbLogic.h"
#include "modules/challenge/StoryFbNetAction.h"
#include "modules/challenge/views/Parts.h"
#include "modules/challenge/views/story/RightInfo.h"
#include "modules/challenge/views/story/StoryBars.h"
#include "modules/challenge/views/story/StoryTurnPage.h"
#include "modules/guide/GuideData.h"
#include "widgets/GuideManager.h"
#include "widgets/NewDay.h"

namespace modules::challenge {

using guide::GuideData;
using Step = guide::GuideStepConst;

StoryFbPage::StoryFbPage(const Area& area) : UiPage(area) {}
StoryFbPage::~StoryFbPage() = default;

void StoryFbPage::construct() {
    UiPage::construct();
    const double margin = Layout("challenge", "storyFb").number("margin");
    Area rest = area().inset(margin);
    // The order of the cuts decides the layout: the bottom strip takes the full width, the right
    // column the height above it, and the entries bar just the width left for the chapters.
    const Area bottom = rest.cutBottom(BottomInfo::usualHeight(), margin);
    const Area right = rest.cutRight(RightInfo::usualWidth(), margin);
    add<BottomInfo>(bottom);
    add<EnterTimeBar>(rest.cutTop(EnterTimeBar::usualHeight(), margin));
    maps_ = add<StoryTurnPage>(rest);
    details_ = add<RightInfo>(right);
    addLineAbove(*this, bottom);
    addLineAbove(*this, rest);
    addLineBeside(*this, right);

    GuideManager::execute.on(this, &StoryFbPage::executeGuide);
    StoryFbNetAction::requestStoryFbData();
    onNewDay(this, StoryFbNetAction::requestStoryFbData); // the entries that may be bought
}

void StoryFbPage::goToPage(int32_t page, int32_t cell, int32_t mode) {
    // The page is turned first because setSelectIcon picks a stage of the page that is shown.
    maps_->turnTo(page);
    if (cell >= 0) maps_->setSelectIcon(cell);
    details_->setModeChange(mode);
}

void StoryFbPage::onStageChanged(bool onStage) {
    UiPage::onStageChanged(onStage);
    if (onStage) platform::clock().soon(this, [this] { executeGuide(); });
}

// The tutorial selects the first stage's nightmare by itself, and leaves the entering to the player.
void StoryFbPage::executeGuide() {
    const int32_t step = GuideData::mainGuideStep;
    if (!stage() || step < Step::GUIDE_SHOW_CHALLENEG_VIEW || step > Step::GUIDE_CHALLANGE_ENTER) return;
    goToPage(0, 0, StoryFbLogic::NIGHTMARE);
    if (step == Step::GUIDE_CHALLANGE_ENTER) return details_->pointAtEnter();
    // The step is stored before advance() runs, so a call for the same step, even one made from
    // inside advance(), does not advance it twice.
    if (std::exchange(finishedStep_, step) != step) GuideData::advance();
}

} // namespace modules::challenge

/*
 * Drives the tutorial's state, its highlight and the opening of features by level, and checks what
 * each raises. The steps are static data that a sync fills in, the highlight hangs on a control in
 * the UI layer, and the level rules read the hero together with those steps. An event log stands
 * in for the views. Its take() empties it, so an expectation covers just the events since the
 * previous one.
 */
#include "config/events/GuideEvent.h"
#include "modules/ItemTest.h"
#include "modules/guide/GuideView.h"
#include "modules/openSystem/ChallengeTab.h"
#include "modules/openSystem/OpenSystemLogic.h"
#include "platform/core/Clock.h"
#include "stores/Store.h"
#include "support/ExpectedError.h"

namespace modules::guide {
namespace {

using config::UiEvent;
using openSystem::ChallengeTab;
using platform::make;
using testing::ElementsAre;
using testing::IsEmpty;
namespace OpenSystemLogic = openSystem::OpenSystemLogic;

struct GuideTest : FeatureTest {
    platform::Ref<EventLog> events = make<EventLog>(std::vector<std::string_view>{
        config::GuideEvent::UPDATE_GUIDE, UiEvent::OPEN_MAIN_BUTTON, UiEvent::OPEN_SYSTEM_SHOW});

    GuideTest() {
        app->removeCommand(config::GuideEvent::UPDATE_GUIDE); // by which the steps would begin
        app->addObserver(events);
    }
};

TEST_F(GuideTest, TheFirstSyncOfEachLoginIsSilent) {
    // The second round shows that disposing the stores also brings back the silence of the first
    // sync, as a new login needs.
    for (int login = 0; login < 2; ++login) {
        GuideData::sync(12, 3);
        EXPECT_THAT(events->take(), IsEmpty());
        GuideData::sync(12, 3);
        EXPECT_THAT(events->take(), ElementsAre("update_guide"));
        GuideData::isHasCar = true;
        stores::Store::disposeAll();
        EXPECT_FALSE(GuideData::isHasCar);
    }
}

TEST_F(GuideTest, AHighlightEndsByItsOwnNameOrWithItsControl) {
    const support::MissingFilesAccepted noArt;
    const auto control = make<platform::Container>();
    widgets::Layers::get(widgets::Layers::UI)->addChild(control);
    GuideView::show(*control, "甲", "first");
    GuideView::show(*control, "乙", "second");
    // The second highlight has replaced the first, so the old name no longer ends anything.
    GuideView::hide("first");
    EXPECT_TRUE(GuideView::isShow());
    GuideView::hide("second");
    EXPECT_FALSE(GuideView::isShow());

    GuideView::show(*control, "丙", "third");
    // Nobody hides the third highlight by name; losing its control from the display tree has to be
    // enough once the timers have run.
    control->removeFromParent();
    platform::clock().advance(100);
    platform::clock().runTimers();
    EXPECT_FALSE(GuideView::isShow());
}

TEST_F(GuideTest, FeaturesOpenByLevelAndStep) {
    // Level 15 suffices at step 0. Below that, level 13 and step 40 are both needed: 12 at step 40
    // and 14 at step 39 stay closed.
    const std::tuple<int32_t, int32_t, bool> strengthening[] = {
        {12, 40, false}, {14, 39, false}, {13, 40, true}, {13, 42, true}, {15, 0, true}};
    for (const auto& [level, step, open] : strengthening) {
        hero().level = level;
        GuideData::mainGuideStep = step;
        EXPECT_EQ(OpenSystemLogic::isOpenStrengthen(), open) << level << " " << step;
    }
    hero().level = 20;
    EXPECT_TRUE(ChallengeTab::mayVisit(ChallengeTab::DICE_BOARD));
    EXPECT_FALSE(ChallengeTab::mayVisit(ChallengeTab::RANKING));
    // Levels that open nothing stay silent, while level 30 raises two events with the main button
    // first.
    for (const int32_t level : {0, 21, 34}) OpenSystemLogic::announceLevel(level);
    EXPECT_THAT(events->take(), IsEmpty());
    OpenSystemLogic::announceLevel(25);
    EXPECT_THAT(events->take(), ElementsAre("openSystemShow"));
    OpenSystemLogic::announceLevel(30);
    EXPECT_THAT(events->take(), ElementsAre("openMainButton", "openSystemShow"));
}

} // namespace
} // namespace modules::guide

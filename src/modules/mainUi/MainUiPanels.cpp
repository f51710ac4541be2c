/*
 * Chooses and makes the panel for a spot on the main screen from a table of rows, each with a test
 * for the current map and a maker. makePanel() keeps nothing, so the caller holds the result and
 * decides when to replace it. The tests look at the scene at the moment of the call, so after a
 * map change the call must come once the scene is up to date.
 */
#include "modules/mainUi/MainUiPanels.h"

#include "modules/activity/ActivityEctypeInfo.h"
#include "modules/challenge/SimpleFbPanel.h"
#include "modules/cityWar/CityWarViews.h"
#include "modules/clique/CliqueController.h"
#include "modules/djinni/DjinniPages.h"
#include "modules/escort/EscortController.h"
#include "modules/guild/ContestPanels.h"
#include "modules/mainUi/views/BuffInfo.h"
#include "modules/mainUi/views/RefreshmanInfo.h"
#include "modules/map/EctypeInfo.h"
#include "modules/scene/SceneLogic.h"
#include "modules/social/ExpEctypeInfo.h"
#include "modules/task/TaskFollowPage.h"
#include "modules/war/WarController.h"
#include "modules/warfare/WarfarePages.h"

namespace modules::mainUi {

using scene::SceneLogic;

namespace {

// Both the test and the maker run without arguments, so a row can depend only on state that is
// reachable from everywhere, such as the current scene.
struct Panel {
    Spot spot;
    bool (*fits)(); // whether it belongs on the current map
    Kind<UiPage> make;
};

// For spots that do not depend on the map. Such a row has to be the last of its spot, as no row
// behind it would be reached.
bool everywhere() {
    return true;
}

// For each spot the first row that fits is taken, so special dungeon panels stand above the plain one.
const Panel panels[] = {
    {Spot::taskFollow, everywhere, task::makeTaskFollowPage},
    {Spot::catapult, [] { return SceneLogic::isInSimpleFb(); }, challenge::makeSimpleFbPanel},
    {Spot::catapult, [] { return SceneLogic::isInWarScene(); }, war::makeWarCatapultPage},
    {Spot::catapult, [] { return SceneLogic::isInClique() || SceneLogic::isFbCityWar(); },
     clique::makeCliqueRankPanel},
    {Spot::catapult, [] { return SceneLogic::isCityWarScene(); }, cityWar::makeCityWarInfoPage},
    {Spot::escort, everywhere, escort::makeCarEctypeInfo},
    {Spot::cityWar, everywhere, cityWar::makeCityWarEctypeInfo},
    {Spot::dungeon, SceneLogic::isOtherEctype, guild::makeOtherEctypeInfo},
    {Spot::dungeon, activity::ActivityEctypeInfo::fits, kind<activity::ActivityEctypeInfo, UiPage>()},
    {Spot::dungeon, SceneLogic::isShowEctype,
     [] { return make<map::EctypeInfo>(map::EctypeInfo::LEAVE_DUNGEON); }},
    {Spot::expBottle, everywhere, social::makeExpEctypeInfo},
    {Spot::kalpa, [] { return SceneLogic::isKalpaScene(); }, djinni::makeKalpaPanel},
    {Spot::buff, everywhere, kind<BuffInfo, UiPage>()},
    {Spot::refreshman, everywhere, kind<RefreshmanInfo, UiPage>()},
    {Spot::warfareStatus, everywhere, warfare::makeStatusIcon},
};

} // namespace

// In a dungeon, makeOtherEctypeInfo is tried first, then ActivityEctypeInfo, and the plain
// EctypeInfo only if both tests fail. A spot whose tests all fail, such as kalpa on other maps,
// gives null, which the caller must expect.
Ref<UiPage> makePanel(Spot spot) {
    for (const Panel& panel : panels)
        if (panel.spot == spot && panel.fits()) return panel.make();
    return nullptr;
}

} // namespace modules::mainUi

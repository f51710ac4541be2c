// Opens the map window, and passes the hero's steps and his team's places on to it.
#include "config/events/MapEvent.h"
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/map/MapData.h"
#include "modules/map/views/MapWindow.h"
#include "modules/scene/ShieldOperateManager.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "stores/ChallengeLinks.h"
#include "stores/EctypeRoles.h"

namespace modules::map {

using config::MapEvent;

namespace {

// The order matters: updateEctype() makes the exit panels read the record at once, so it must
// already be in the pool, and mapType must be set for listeners who look at it.
void onDungeonState(const net::PlayerSmallActionReceiveVo& state) {
    // The pool gets a copy of its own, since the notice is only lent to this handler.
    stores::CustomPools::ectypeRoles().add(net::copyOf(state));
    MapData::mapType = state.params[stores::EctypeRoles::MAP_TYPE];
    stores::EctypeLinkManage::updateEctype();
}

// Turns local events into calls on the map window. Only OPEN_MAP can open it; the rest go through
// ifOpen(), so steps and team places that arrive while it is closed are not kept for later.
class MapController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {
            handles(MapEvent::OPEN_MAP, &MapController::open),
            handles(MapEvent::SHOW_REGION_MAP,
                    [this](int32_t mapId) { window_.ifOpen(&MapWindow::showRegionMap, mapId); }),
            handles(config::PlayerActionEvents::PLAYER_SELF_WALK,
                    [this] { window_.ifOpen(&MapWindow::playerSelfWalk); }),
            handles(MapEvent::GO_TO_CLICK_ITEM, &MapController::goTo),
            handles(MapEvent::REFRESH_TEAM_POS_MAP, [this] { window_.ifOpen(&MapWindow::refreshTeamPos); })};
    }

    void open() {
        // A shield on the map makes the request end here silently.
        if (scene::ShieldOperateManager::allows(scene::ShieldType::MAP)) window_.open();
    }
    // The event carries two plain numbers, x first, which the window takes as one cell.
    void goTo(int32_t x, int32_t y) { window_.ifOpen(&MapWindow::goToClickPoint, engine::Cell{x, y}); }

    WindowSlot<MapWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    // Registered apart from the observer, because the dungeon's record and mapType are needed by
    // the exit panels and map lookups whether or not the window is open.
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_ECTYPE].on(&application, onDungeonState);
    application.addObserver(platform::make<MapController>());
}

} // namespace modules::map

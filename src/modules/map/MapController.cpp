#include "modules/map/MapController.h"

#include "framework/Application.h"
#include "modules/challenge/ChallengeLinks.h"
#include "modules/map/MapData.h"
#include "modules/netActions/SmallActions.h"
#include "stores/EctypeRoles.h"

namespace modules::map {

namespace {

// The parameters are the dungeon's map, the seconds left in it, and its kind of dream.
void onDungeonState(const net::PlayerSmallActionReceiveVo& state) {
    stores::CustomPools::ectypeRoles().add(netActions::copyOf(state));
    MapData::mapType = state.params[2];
    challenge::EctypeLinkManage::updateEctype();
}

class MapController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "MapController";

    MapController() : Observer(std::string(NAME)) {}
};

} // namespace

void addController(framework::Application& application) {
    netActions::SmallActions::handlers[net::PlayerSmallActionType::MSG_ECTYPE].on(&application,
                                                                                  onDungeonState);
    application.addObserver(platform::make<MapController>());
}

} // namespace modules::map

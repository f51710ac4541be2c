// Asks for another player's details, and opens their window when they arrive.
#include "config/events/DetailListEvents.h"
#include "framework/Application.h"
#include "modules/playerDetails/views/DetailWindow.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"
#include "stores/DetailsCommon.h"
#include "widgets/TreeStructManager.h"

namespace modules::playerDetails {

using config::PetVo;

namespace {

using Action = net::PlayerSmallActionType;

// The values are the window's tab indexes plus one, which leaves 0 for a type that was not given.
// They must follow the order of the window's tabs.
enum LookType : uint32_t { player = 1, pet, mount };

// Links the two halves of an inspection: a request notes in detailsCommon whom and what the player
// wants to see, and the arrival of the player's details opens the window on the matching tab.
class PlayerDetailsController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::MSG_SHOW_PLAYERDETAILS, &PlayerDetailsController::requestDetails),
                handles(UiEvent::MSG_PLAYER_DETAILS_RECE, &PlayerDetailsController::showDetails)};
    }

    void requestDetails(uint32_t roleId, uint32_t lookType, uint32_t objectId) {
        if (lookType == 0) lookType = player; // not given
        // The hero's own details need no request, so his own page is opened instead.
        if (lookType == player && int32_t(roleId) == stores::heroId()) {
            TreeStructManager::gotoElement("RoleBasePage");
            return;
        }
        // Noted before anything is sent, because the animal pages compare an arriving record's
        // owner with this id.
        stores::detailsCommon().ownerId = roleId;
        stores::detailsCommon().lookType = lookType;
        if (lookType == player) net::smallAction(Action::LOOK_INFO_PLAYER, {roleId});
        if (lookType == pet && objectId > 0) net::smallAction(Action::LOOK_INFO_PET, {roleId, objectId});
        if (lookType == mount && objectId > 0) net::smallAction(Action::LOOK_INFO_MOUNT, {roleId, objectId});
    }

    void showDetails() {
        // Closing clears the shared details, so that the next window does not begin with those of
        // the last player.
        window_.closed = {this, [] { stores::detailsCommon() = {}; }};
        const auto window = window_.open();
        // A pet, type 2, opens tab 1. After the details have been cleared the type is 0, and the
        // window keeps its own default.
        if (stores::detailsCommon().lookType > 0)
            window->setDefaultIndex(stores::detailsCommon().lookType - 1);
    }

    WindowSlot<DetailWindow> window_;
};

// The id is read before the pointer is moved away. The details are stored before the two signals
// go out, since the listeners read them from detailsCommon.
void keepPlayer(Ref<config::PlayerDetailVo> player) {
    stores::detailsCommon().ownerId =
        uint32_t(player->id); // closing the window has cleared it for a late answer
    stores::detailsCommon().player = std::move(player);
    stores::DetailsLinkManage::updateDetail();
    net::raise(UiEvent::MSG_PLAYER_DETAILS_RECE);
}

// The record's action tells a pet from a mount. Only the update signal is raised here, so this
// command does not open the window itself.
void keepAnimal(Ref<PetVo> animal) {
    auto& inspected = stores::detailsCommon();
    if (animal->action == PetVo::ACTION_PET) inspected.pet = animal;
    if (animal->action == PetVo::ACTION_MOUNT) inspected.mount = animal;
    stores::DetailsLinkManage::updateDetail();
}

} // namespace

void addController(framework::Application& application) {
    application.addCommand(config::DetailListEvents::PLAYER_DETAILS_COMMAND, keepPlayer);
    application.addCommand(config::DetailListEvents::ANIMAL_DETAILS_COMMAND, keepAnimal);
    application.addObserver(make<PlayerDetailsController>());
}

} // namespace modules::playerDetails

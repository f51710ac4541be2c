// Registers the forge: its window, the command for its replies, and the listeners that keep its cool-down and
// badge.
#include "config/events/EquipEventList.h"
#include "framework/Application.h"
#include "modules/equip/EquipBuildCommand.h"
#include "modules/equip/EquipData.h"
#include "modules/equip/views/EquipWindow.h"
#include "net/Handlers.h"
#include "net/messages/CharacterMessages.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionType.h"
#include "widgets/TreeStructManager.h"

namespace modules::equip {

using net::UserAttType;

namespace {

// Owns the slot of the forge's window. Only show opens it; the other events reach a window that is
// already open and are otherwise ignored, so putting in an item does not bring up the forge.
class EquipController final : public framework::Observer {
public:
    framework::EventList localEvents() override {
        return {handles(UiEvent::EQUIP_SHOW_WINDOW, &EquipController::show),
                handles(UiEvent::EQUIP_ADD, &EquipController::addItem),
                handles(UiEvent::EQUIP_STONE_ADD, &EquipController::addStone),
                handles(UiEvent::EQUIP_CHANGE_SUCCESS,
                        [this] { window_.ifOpen(&EquipWindow::equipChangeSuccess); }),
                handles(config::EquipEventList::EQUIP_CLEAR,
                        [this] { window_.ifOpen(&EquipWindow::showBagData); })};
    }

    // Public because addController also hands it to the tree, which thus opens the window without
    // the UI event.
    void show(bool staysOpen) { window_.open()->penetrateabled = staysOpen; }

private:
    void addItem(Ref<config::ItemVo> item) {
        // The window takes a reference, so an event without an item has to stop here.
        if (item) window_.ifOpen(&EquipWindow::equipAdd, *item);
    }
    void addStone(Ref<config::ItemVo> gem) {
        if (gem) window_.ifOpen(&EquipWindow::equipStoneAdd, *gem);
    }

    WindowSlot<EquipWindow> window_;
};

// Serves two attributes, the lock's status and the cool-down's end. They arrive one at a time, so
// the badge is worked out anew after each, and either of them ends the wait for clearing the
// cool-down.
void keepCoolDown(const net::UserAttVo& change) {
    EquipData& data = equipData();
    const bool isStatus = change.attType == UserAttType::STRENGTHEN_COOL_DOWN;
    (isStatus ? data.strengthenCoolDownStatus : data.strengthenCoolDownTime) = change.attValue;
    EquipLogic::setEquipCanTime();
    net::endWaiting({net::Protocol::PLAYER_SMALL_ACTION, net::PlayerSmallActionType::CLEAR_COOL_DOWN});
}

} // namespace

void addController(framework::Application& application) {
    constexpr int32_t coolDownEnd = 1008; // the attribute
    application.addCommand(config::EquipEventList::MSG_EQUIP_BUILD, onForgeReply);
    net::Attributes::handlers[coolDownEnd].on(&application, keepCoolDown);
    net::Attributes::handlers[UserAttType::STRENGTHEN_COOL_DOWN].on(&application, keepCoolDown);
    // The count grows as the cool-down runs off, without any attribute changing, so the clock has
    // to prompt it too.
    net::HeartBeat::everyMinute.on(&application, EquipLogic::setEquipCanTime);
    const auto controller = make<EquipController>();
    application.addObserver(controller);
    TreeStructManager::root("EquipController").on(controller.get(), &EquipController::show);
}

} // namespace modules::equip

// Opens the windows for top-ups: the packages, and the payment by prepaid card.
#include "framework/Application.h"
#include "modules/recharge/views/RechargeWindow.h"
#include "modules/recharge/views/SelectRechargeWindow.h"

namespace modules::recharge {

namespace {

// Ties three events to two windows. The choice of method and the card form share one slot: open()
// gives the window, and the event decides which page it shows. Going from one to the other
// therefore replaces the page and opens no second window.
class RechargeController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::SHOW_RECHARGE, [this] { packages_.open(); }),
                handles(UiEvent::SHOW_SELECT_RECHARGE, [this] { cards_.open()->showRechargePage(); }),
                handles(UiEvent::SHOW_CARD_RECHARGE, [this] { cards_.open()->showRechargeDetail(); })};
    }

    WindowSlot<RechargeWindow> packages_;
    WindowSlot<SelectRechargeWindow> cards_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<RechargeController>());
}

} // namespace modules::recharge

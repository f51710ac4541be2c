// Opens the windows for top-ups: the packages, and the payment by prepaid card.
#include "framework/Application.h"
#include "modules/recharge/views/RechargeWindow.h"
#include "modules/recharge/views/SelectRechargeWindow.h"

namespace modules::recharge {

namespace {

class RechargeController final : public framework::Observer {
public:
    RechargeController() : Observer("RechargeController") {}

    framework::EventList localEvents() override {
        return {handles(UiEvent::SHOW_RECHARGE, &RechargeController::show),
                handles(UiEvent::SHOW_SELECT_RECHARGE, &RechargeController::showMethods),
                handles(UiEvent::SHOW_CARD_RECHARGE, &RechargeController::showCardForm)};
    }

private:
    void show() { packages_.open(); }
    void showMethods() { cards_.open()->showRechargePage(); }
    void showCardForm() { cards_.open()->showRechargeDetail(); }

    WindowSlot<RechargeWindow> packages_;
    WindowSlot<SelectRechargeWindow> cards_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<RechargeController>());
}

} // namespace modules::recharge

// Opens the VIP window and tells it of new points and claimed gifts.
#include "framework/Application.h"
#include "modules/vip/VipNetLogic.h"
#include "modules/vip/views/VipWindow.h"

namespace modules::vip {

namespace {

class VipController final : public framework::Observer {
public:
    VipController() : Observer("VipController") {}

    framework::EventList localEvents() override {
        return {handles(UiEvent::VIP_SHOW, &VipController::show),
                handles(UiEvent::VIP_UPDATE_LEVEL, &VipController::updateGifts<GiftKind::level>),
                handles(UiEvent::VIP_UPDATE_DAY, &VipController::updateGifts<GiftKind::day>),
                handles(UiEvent::UPDATE_VIP, &VipController::updateVip)};
    }

private:
    void show() { window_.open(); }
    void updateVip() { window_.ifOpen(&VipWindow::updateVip); }

    // The event may come before the attribute has been stored, so the rows wait until all its handlers ran.
    template <GiftKind kind>
    void updateGifts() {
        if (window_.isOpen())
            platform::clock().soon(this, [this] { window_.ifOpen(&VipWindow::updateGifts, kind); });
    }

    WindowSlot<VipWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<VipController>());
}

} // namespace modules::vip

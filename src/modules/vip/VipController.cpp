// Opens the VIP window and tells it of new points and claimed gifts.
#include "framework/Application.h"
#include "modules/vip/VipNetLogic.h"
#include "modules/vip/views/VipWindow.h"

namespace modules::vip {

namespace {

class VipController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::VIP_SHOW, [this] { window_.open(); }),
                handles(UiEvent::VIP_UPDATE_LEVEL, [this] { updateGifts(GiftKind::level); }),
                handles(UiEvent::VIP_UPDATE_DAY, [this] { updateGifts(GiftKind::day); }),
                handles(UiEvent::UPDATE_VIP, [this] { window_.ifOpen(&VipWindow::updateVip); })};
    }

    // The event may come before the attribute has been stored, so the rows wait until all its handlers ran.
    void updateGifts(GiftKind kind) {
        if (window_.isOpen())
            platform::clock().soon(this, [this, kind] { window_.ifOpen(&VipWindow::updateGifts, kind); });
    }

    WindowSlot<VipWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    addCommands(application);
    application.addObserver(make<VipController>());
}

} // namespace modules::vip

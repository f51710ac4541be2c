// Chooses the newcomer's current gift bag, and opens its window beside the main screen's icon.
#include "config/events/GiftBagEvents.h"
#include "framework/Application.h"
#include "modules/giftBag/RefreshmanLogic.h"
#include "modules/giftBag/views/RefreshmanWindow.h"

namespace modules::giftBag {

namespace {

// Links four local events to the logic and to one window. The choice of the gift bag is left
// entirely to RefreshmanLogic; only the window is held here.
class GiftBagController final : public framework::Observer {
    framework::EventList localEvents() override {
        using config::GiftBagEvents;
        // The new position goes through ifOpen, so an icon that moves never opens a closed window.
        return {handles(GiftBagEvents::REFRESHMAN_GIFT_JUDGE,
                        [](int32_t itemType) { RefreshmanLogic::judge(itemType); }),
                handles(GiftBagEvents::REFRESHMAN_GIFT_OPENINFO, &GiftBagController::toggle),
                handles(GiftBagEvents::REFRESHMAN_GIFT_CLOSEINFO, [this] { window_.close(); }),
                handles(GiftBagEvents::REFRESNMAN_UPDATE_POSITION,
                        [this](Rect icon) { window_.ifOpen(&RefreshmanWindow::attachTo, icon); })};
    }

    // The same event opens and closes, depending on the slot's state. A new window is placed at
    // the icon straight after opening, because the rectangle comes with this event.
    void toggle(Rect icon) {
        if (window_.isOpen()) return window_.close();
        window_.open()->attachTo(icon);
    }

    WindowSlot<RefreshmanWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    application.addObserver(make<GiftBagController>());
}

} // namespace modules::giftBag

// Opens the mall and keeps its limited offers up to date.
#include "config/events/StoreEvent.h"
#include "framework/Application.h"
#include "modules/store/StoreNetLogic.h"
#include "modules/store/views/StoreWindow.h"
#include "net/messages/ItemMessages.h"

namespace modules::store {

namespace {

// Owns the mall window through its slot. STORE_LIMIT_SHOW goes through ifOpen, so an answer that
// arrives while the mall is closed does not open it.
class StoreController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(UiEvent::STORE_SHOW, [this] { window_.open(); }),
                handles(UiEvent::STORE_LIMIT_SHOW, [this] { window_.ifOpen(&StoreWindow::limitShow); }),
                handles(UiEvent::STORE_OPEN_PAGE_BY_INDEX,
                        [this](uint32_t tab) { window_.open()->openIndexPage(tab); })};
    }

    WindowSlot<StoreWindow> window_;
};

} // namespace

void addController(framework::Application& application) {
    // The command stores the server's answer and then raises STORE_LIMIT_SHOW, which the observer
    // added below passes on to the window.
    application.addCommand(config::StoreEvent::STORE_LIMIT_INFO, storeLimitInfoCommand);
    application.addObserver(make<StoreController>());
}

} // namespace modules::store

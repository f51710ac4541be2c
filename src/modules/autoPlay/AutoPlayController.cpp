// Opens the window of auto-play and settings, and lets the hero drink when he runs low.
#include "config/events/AutoPlayEvent.h"
#include "framework/Application.h"
#include "modules/autoPlay/AutoNetAction.h"
#include "modules/autoPlay/AutoPlayLogic.h"
#include "modules/autoPlay/views/AutoPlayView.h"
#include "modules/autoPlay/views/SetupView.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/messages/LoginMessages.h"
#include "stores/AutoPlayCustomObj.h"
#include "stores/SetupData.h"

namespace modules::autoPlay {

namespace {

struct AutoPlayWindow final : TabWindow {
    static constexpr std::string_view NAME = "AutoPlay";

    // The first tab alone gets the close callback, because starting to fight from there closes the
    // whole window.
    explicit AutoPlayWindow(const Callback<>& close)
        : TabWindow("挂机", {tab<AutoPlayView>("挂机设置", close), tab<SetupView>("系统设置")}) {}
};

// Auto-play edits that were not saved are dropped; all other settings are kept.
void onWindowClosed() {
    // saveData() checks this flag, so once it is cleared no leftover edit can be written.
    stores::AutoPlayCustomObj::getInstance().ifChange = false;
    storage::LocalStorageManager::getInstance().savaData();
    AutoNetAction::saveSeverData();
}

class AutoPlayController final : public framework::Observer {
public:
    // Set once, before the window can be opened. The handler is a free function, hence no owner.
    AutoPlayController() { window_.closed = {nullptr, onWindowClosed}; }

    framework::EventList localEvents() override {
        return {handles(config::AutoPlayEvent::OPEN_AUTOPLAY, &AutoPlayController::open),
                handles(UiEvent::SECOND_HEART, [] { AutoPlayLogic::useDrugOnHeart(); })};
    }

private:
    void open() {
        // Closing goes through the slot, which owns the window, and not through the page that asks
        // for it.
        window_.open(Callback<>(this, [this] { window_.close(); }));
    }

    WindowSlot<AutoPlayWindow> window_;
};

void restoreSettings(const net::DataSaveReceiveVo& saved) {
    // Other actions arrive under the same event; only INIT carries the stored choice into
    // SetupData.
    if (saved.action == net::DataSaveReceiveVo::INIT)
        stores::SetupData::isAllowAddFriend = saved.isAllowAddFriend();
}

} // namespace

void addController(framework::Application& application) {
    // Registered as a command apart from the controller, so the choice is restored whether or not
    // the window is ever opened.
    application.addCommand(UiEvent::DATA_SAVE, restoreSettings);
    application.addObserver(make<AutoPlayController>());
}

} // namespace modules::autoPlay

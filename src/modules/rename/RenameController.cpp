// Opens the rename window when the server asks for it, and offers a free rename after a merge of servers.
#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/rename/views/RenameWindow.h"
#include "modules/scene/Seek.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionType.h"
#include "widgets/Announce.h"

namespace modules::rename {

namespace {

void walkToRegistrar() {
    constexpr int32_t city = 1003, registrar = 302;
    scene::Seek::moveTo(city, {82, 64}, config::PlayerOperateConfig::TALK, registrar);
}

// The server opens the windows of several features with this notice.
void onOpenNotice(const net::PlayerSmallActionReceiveVo& notice) {
    constexpr int32_t roleWindow = 7, guildWindow = 8;
    if (notice.params[0] == roleWindow) net::raise(UiEvent::MSG_RENAME_OPENWINDOW, int32_t(RenameKind::role));
    if (notice.params[0] == guildWindow)
        net::raise(UiEvent::MSG_RENAME_OPENWINDOW, int32_t(RenameKind::guild));
}

class RenameController final : public framework::Observer {
    framework::EventList localEvents() override {
        return {handles(config::PlayerActionEvents::PLAYER_ENTER_INIT, &RenameController::offerFreeRename),
                handles(UiEvent::MSG_RENAME_OPENWINDOW, &RenameController::openWindow),
                handles(UiEvent::MSG_RENAME_CLOSEWINDOW, [this] { window_.close(); })};
    }

    void offerFreeRename() {
        const auto* const hero = stores::hero();
        if (std::exchange(offered_, true) || !hero) return;
        if (RenameLogic::current(*hero, RenameKind::role).isNumber() ||
            RenameLogic::current(*hero, RenameKind::guild).isNumber())
            announce({.text = "合服重名，是否立即改名？", .title = "提 示"}, walkToRegistrar);
    }

    void openWindow(int32_t kind, bool staysOpen) {
        const auto open = [=, this] {
            const auto window = window_.open();
            window->setKind(RenameKind(kind) == RenameKind::guild ? RenameKind::guild : RenameKind::role);
            window->penetrateabled = staysOpen;
            return window;
        };
        announce(open, {.once = true});
    }

    WindowSlot<RenameWindow> window_;
    bool offered_ = false; // once in a run, so it is not in a store that logout empties
};

} // namespace

void addController(framework::Application& application) {
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_OPEN_CUSTOM_DIY_NOTICE].on(&application,
                                                                                           onOpenNotice);
    application.addObserver(make<RenameController>());
}

} // namespace modules::rename

#include "modules/rename/RenameController.h"

#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/netActions/SmallActions.h"
#include "modules/rename/RenameWindow.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "net/MessageTable.h"
#include "net/messages/LoginMessages.h"
#include "ui/Alert.h"
#include "widgets/WindowManagers.h"

namespace modules::rename {

using namespace platform;
using config::UiEvent;
using net::RenameInfoReceVo;
using ui::Alert;
using widgets::MiniWindowManager;

RenameController::RenameController() : Observer(std::string(NAME)) {}
RenameController::~RenameController() = default;

framework::EventList RenameController::localEvents() {
    return {handles(config::PlayerActionEvents::PLAYER_ENTER_INIT, &RenameController::playerEnterInit),
            handles(UiEvent::MSG_RENAME_OPENWINDOW, &RenameController::openWindow),
            handles(UiEvent::MSG_RENAME_CLOSEWINDOW, &RenameController::closeWindow)};
}

void RenameController::playerEnterInit() {
    if (std::exchange(offered_, true)) return;
    if (!heroNamed(RenameInfoReceVo::ROLE).isNumber() && !heroNamed(RenameInfoReceVo::UNITY).isNumber())
        return;
    Alert::show("提 示", "合服重名，是否立即改名？", Alert::OK | Alert::CANCEL,
                {this, [](ui::CloseEvent& answer) {
                     if (answer.buttonType != Alert::OK) return;
                     constexpr int32_t city = 1003, registrar = 302;
                     scene::AutoPlay::stop();
                     scene::Seek::moveTo(city, {82, 64}, config::PlayerOperateConfig::TALK, registrar);
                 }});
}

void RenameController::openWindow(int32_t kind, bool penetrateabled) {
    if (!window_) {
        window_ = make<RenameWindow>();
        window_->moveTo(ui::halved(config::Config::STAGEWIDTH - window_->getWidth()),
                        ui::halved(config::Config::STAGEHEIGHT - window_->getHeight()));
        MiniWindowManager::addWindow(RenameWindow::NAME, window_);
        window_->on(events::CLOSE, this, [this](Event&) {
            window_ = nullptr;
            MiniWindowManager::removeWindow(RenameWindow::NAME);
        });
        localDispatch(UiEvent::MINI_WINDOW_SHOW, RenameWindow::NAME);
    }
    window_->setKind(kind == RenameInfoReceVo::UNITY ? RenameInfoReceVo::UNITY : RenameInfoReceVo::ROLE);
    window_->penetrateabled = penetrateabled;
}

void RenameController::closeWindow() {
    if (const Ref<RenameWindow> window = window_) window->close();
}

void addController(framework::Application& application) {
    using netActions::SmallActions;
    SmallActions::handlers().on(
        net::PlayerSmallActionType::MSG_OPEN_CUSTOM_DIY_NOTICE, [](const auto& notice) {
            constexpr int32_t roleName = 7, guildName = 8;
            if (notice.params[0] == roleName)
                net::raise(UiEvent::MSG_RENAME_OPENWINDOW, int32_t(RenameInfoReceVo::ROLE));
            if (notice.params[0] == guildName)
                net::raise(UiEvent::MSG_RENAME_OPENWINDOW, int32_t(RenameInfoReceVo::UNITY));
        });
    application.addObserver(make<RenameController>());
}

} // namespace modules::rename

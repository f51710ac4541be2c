#include "modules/netActions/NetActionsController.h"

#include "config/events/HintEventList.h"
#include "config/events/Messages.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/netActions/GameHints.h"
#include "modules/netActions/RoleCommands.h"
#include "modules/netActions/SmallActions.h"

namespace modules::netActions {

using config::HintEventList;
using config::PlayerActionEvents;
using config::UiEvent;
using framework::Application;

namespace {

class NetActionsController final : public framework::Observer {
public:
    NetActionsController() : Observer("NetActionsController") {}
    framework::EventList localEvents() override {
        return {handles(config::Messages::APPSTART, &NetActionsController::appStart)};
    }

private:
    void appStart() {
        Application& app = *application();
        app.addCommand<PlayerSmallActionCommand>(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION);
        app.addCommand<GameHintCommand>(HintEventList::GAME_HINT);
        app.addCommand<PlayerInfoCommand>(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND);
        app.addCommand<RenameCommand>(UiEvent::MSG_RENAME);
        app.addCommand<RenameInfoCommand>(UiEvent::MSG_RENAMEINFO_COMMAND);
        app.addCommand<RoleExtendCommand>(UiEvent::MSG_ROLEEXTEND_COMMAND);
    }
};

} // namespace

void addNetActionsController(Application& application) {
    application.addObserver(platform::make<NetActionsController>());
}

} // namespace modules::netActions

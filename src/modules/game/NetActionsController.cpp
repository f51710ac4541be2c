// Binds the messages about roles and about what they do to the commands that carry them out.
#include "config/events/GuideEvent.h"
#include "config/events/HintEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/game/FeatureStates.h"
#include "modules/game/GameHints.h"
#include "modules/game/RoleCommands.h"
#include "modules/game/SmallActions.h"
#include "modules/game/StartRequests.h"
#include "modules/game/TeamCommands.h"
#include "modules/game/UpdateGuideCommand.h"
#include "net/Handlers.h"
#include "net/messages/SmallActionMessages.h"
#include "net/messages/SmallActionType.h"

namespace modules::game {

using config::HintEventList;
using config::PlayerActionEvents;
using config::UiEvent;
using framework::Application;

void addNetActionsController(Application& application) {
    application.addCommand(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION, playerSmallActionCommand);
    application.addCommand<GameHintCommand>(HintEventList::GAME_HINT);
    application.addCommand<PlayerInfoCommand>(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND);
    application.addCommand<RenameCommand>(UiEvent::MSG_RENAME);
    application.addCommand<RenameInfoCommand>(UiEvent::MSG_RENAMEINFO_COMMAND);
    application.addCommand<RoleExtendCommand>(UiEvent::MSG_ROLEEXTEND_COMMAND);
    application.addCommand<FlyRoleCommand>(UiEvent::MSG_FLYROLE_COMMAND);
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_SYNC_USERTEMPDATA].on(
        &application, [](const net::PlayerSmallActionReceiveVo& sync) {
            net::SyncInfo::handlers.tell(sync.params[1], sync);
        });
    application.addCommand<UpdateGuideCommand>(config::GuideEvent::UPDATE_GUIDE);
    addStartRequests(application);
    addFeatureStates(application);
    addTeamCommands(application);
}

} // namespace modules::game

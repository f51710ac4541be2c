/*
 * Connects incoming messages with the code that carries them out, once at the start of the
 * application. Seven messages get a command class each; the three functions called last register
 * the rest for their own areas.
 */
#include "modules/netActions/NetActionsController.h"

#include "config/events/HintEventList.h"
#include "config/events/PlayerActionEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/netActions/FeatureStates.h"
#include "modules/netActions/GameHints.h"
#include "modules/netActions/RoleCommands.h"
#include "modules/netActions/SmallActions.h"
#include "modules/netActions/SyncInfo.h"
#include "modules/netActions/TeamCommands.h"

namespace modules::netActions {

using config::HintEventList;
using config::PlayerActionEvents;
using config::UiEvent;
using framework::Application;

void addNetActionsController(Application& application) {
    application.addCommand<PlayerSmallActionCommand>(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION);
    application.addCommand<GameHintCommand>(HintEventList::GAME_HINT);
    application.addCommand<PlayerInfoCommand>(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND);
    application.addCommand<RenameCommand>(UiEvent::MSG_RENAME);
    application.addCommand<RenameInfoCommand>(UiEvent::MSG_RENAMEINFO_COMMAND);
    application.addCommand<RoleExtendCommand>(UiEvent::MSG_ROLEEXTEND_COMMAND);
    application.addCommand<FlyRoleCommand>(UiEvent::MSG_FLYROLE_COMMAND);
    // addSyncInfo and most of addFeatureStates add no commands but listeners by code. These are
    // reached through the small action and hint commands bound above, so without those two
    // bindings they would stay silent.
    addSyncInfo(application);
    addFeatureStates(application);
    addTeamCommands(application);
}

} // namespace modules::netActions

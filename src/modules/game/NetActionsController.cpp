// Binds the messages about roles and about what they do to the commands that carry them out.
#include "config/events/GuideEvent.h"
#include "config/events/HintEventList.h"
#include "config/events/PlayerActionEvents.h"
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
using framework::Application;

// Direct bindings cover small actions, hints, synchronised data and the guide; the four functions
// called at the end add those of their own fields. All of them receive the same application.
void addNetActionsController(Application& application) {
    application.addCommand(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION, playerSmallActionCommand);
    application.addCommand(HintEventList::GAME_HINT, gameHintCommand);
    // All synchronised data come under one small-action type, and their second number tells them
    // apart. A message with params[1] equal to 7 goes to the handlers registered in SyncInfo under
    // 7, so a feature binds itself to that number and not to the shared type.
    net::SmallActions::handlers[net::PlayerSmallActionType::MSG_SYNC_USERTEMPDATA].on(
        &application, [](const net::PlayerSmallActionReceiveVo& sync) {
            net::SyncInfo::handlers.tell(sync.params[1], sync);
        });
    application.addCommand(config::GuideEvent::UPDATE_GUIDE, updateGuideCommand);
    addRoleCommands(application);
    addStartRequests(application);
    addFeatureStates(application);
    addTeamCommands(application);
}

} // namespace modules::game

#include "modules/scene/ScenesCommands.h"

#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/scene/commands/WalkCommands.h"

namespace modules::scene {

using config::PlayerActionEvents;

void ScenesCommands::register_(framework::Application& application) {
    application.addCommand<PlayerActiveCommand>(PlayerActionEvents::PLAYER_WALK);
    application.addCommand<PlayerActionWalkCommand>(PlayerActionEvents::MSG_PLAYER_WALK_ACTION);
}

} // namespace modules::scene

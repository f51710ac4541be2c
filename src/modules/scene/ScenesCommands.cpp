#include "modules/scene/ScenesCommands.h"

#include "config/events/PlayerActionEvents.h"
#include "framework/Application.h"
#include "modules/scene/commands/FightCommands.h"
#include "modules/scene/commands/RoleStateCommands.h"
#include "modules/scene/commands/WalkCommands.h"

namespace modules::scene {

using config::PlayerActionEvents;

void ScenesCommands::register_(framework::Application& application) {
    application.addCommand<PlayerActiveCommand>(PlayerActionEvents::PLAYER_WALK);
    application.addCommand<PlayerActionWalkCommand>(PlayerActionEvents::MSG_PLAYER_WALK_ACTION);
    application.addCommand<PlayerAttackCommand>(PlayerActionEvents::PLAYER_ATTACK);
    application.addCommand<UserSkillCommand>(PlayerActionEvents::PLAYER_ATTACK_SKILL);
    application.addCommand<SelectedRoleCommand>(PlayerActionEvents::PLAYER_SELECTED_HANDLER);
    application.addCommand<UntiyLabelCommand>(PlayerActionEvents::PLAYER_UNITY);
    application.addCommand<MountCommand>(PlayerActionEvents::PLAYER_MOUNT);
    application.addCommand<PlayerEquipedAction>(PlayerActionEvents::ACTION);
    application.addCommand<PlayerAvatorCommand>(PlayerActionEvents::AVATOR);
    application.addCommand<MapItemCommand>(PlayerActionEvents::MAP_ITEM);
    application.addCommand<RoleAttCommand>(PlayerActionEvents::PLAYER_ATT_HANDLER);
    application.addCommand<ClickSceneEffectCommand>(PlayerActionEvents::PLAYER_CLICK_SCENEN);
    application.addCommand<framework::SimpleCommand>(PlayerActionEvents::SETFLAG); // nothing follows from it
}

} // namespace modules::scene

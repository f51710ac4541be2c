// What roles do in the scene, as the game server tells it, and what the scene tells in turn.
#pragma once

#include "framework/Event.h"

namespace engine {
class GameObject;
}
namespace net {
struct BossDetailReceiveVo;
struct BossTimeReceiveVo;
struct EnterMapActionVo;
struct MapItemReceiveVo;
struct NewCardAwardReceiveVo;
struct NewCardReceiveVo;
struct OnlineReceiveVo;
struct PlayerCombatReceiveVo;
struct PlayerInfoReceiveVo;
struct PlayerSmallActionReceiveVo;
struct PlayerWalkActionReceiveVo;
struct PlayerWalkReceiveVo;
struct PuzzleLogReceiveVo;
struct PuzzleReceiveVo;
struct SysAwrdReceiveVo;
struct UseSkillReceiveVo;
} // namespace net
namespace platform {
class Container;
struct Point;
} // namespace platform

namespace config {

using framework::Event;

struct AvatorVo;
struct PlayerEquipVo;
struct PlayerVo;

struct PlayerActionEvents {
    static constexpr Event<PlayerEquipVo> ACTION{"msg_playeraction_action"};
    // The picked object of the world.
    static constexpr Event<platform::Container> PLAYER_SELECTED{"msg_playeraction_selected"};
    static constexpr Event<engine::GameObject> PLAYER_SELECTED_HANDLER{"msg_playeraction_selected_handler"};
    static constexpr Event<net::EnterMapActionVo> ENTER_MAP_INFO{"enter_map_info"};
    static constexpr Event<net::PlayerWalkReceiveVo> PLAYER_WALK{"player_walk"};
    static constexpr Event<net::PlayerCombatReceiveVo> PLAYER_ATTACK{"player_attack"};
    static constexpr Event<net::UseSkillReceiveVo> PLAYER_ATTACK_SKILL{"player_attack_skill"};
    static constexpr Event<PlayerVo> PLAYER_ENTERMAP{"msg_playeraction_info"};
    static constexpr Event<net::PlayerInfoReceiveVo> PLAYER_ENTERMAP_COMMAND{"PLAYER_ENTERMAP_COMMAND"};
    static constexpr Event<net::PlayerWalkActionReceiveVo> MSG_PLAYER_WALK_ACTION{"msg_player_walk_action"};
    static constexpr Event<net::PlayerSmallActionReceiveVo> MSG_PLAYER_SMALL_ACTION{
        "msg_player_small_action"};
    static constexpr Event<> CHANGE_SCENE{"change_scene"};
    // The new map; the one before.
    static constexpr Event<int32_t, int32_t> CHANGE_SCENE_COMPLETE{"change_scene_complete"};
    // The hero's direction.
    static constexpr Event<int32_t> PLAYER_WALK_TOBECONTINUE{"player_walk_tobecontinue"};
    static constexpr Event<> PLAYER_HIDE_SCENE{"player_hide_scene"};
    static constexpr Event<net::MapItemReceiveVo> MAP_ITEM{"msg_map_item"};
    static constexpr Event<AvatorVo> AVATOR{"player_avator"};
    static constexpr Event<> SETFLAG{"player_setFlag"};
    static constexpr Event<> PLAYER_SELF_WALK{"player_self_walk"};
    static constexpr Event<net::PuzzleReceiveVo> PUZZLE_ACTION{"puzzle_action"};
    static constexpr Event<net::PuzzleLogReceiveVo> PUZZLE_LOG{"puzzle_log"};
    static constexpr Event<net::BossTimeReceiveVo> WORLD_BOSS_UPDATE_TIME{"world_boss_update_time"};
    static constexpr Event<net::BossDetailReceiveVo> WORLD_BOSS_DETAIL{"world_boss_detail"};
    static constexpr Event<net::OnlineReceiveVo> ONLINE_AWARD{"online_award"};
    static constexpr Event<net::SysAwrdReceiveVo> SYS_AWARD{"sys_awrad"};
    static constexpr Event<net::NewCardReceiveVo> NEW_CARD{"new_card"};
    static constexpr Event<net::NewCardAwardReceiveVo> NEW_CARD_AWARD{"new_card_award"};
    // The action, the player, and the mount's new look, or 1 to hide the mount.
    static constexpr Event<int32_t, int32_t, int32_t> PLAYER_MOUNT{"player_mount_handler"};
    // The action, and the player.
    static constexpr Event<int32_t, int32_t> PLAYER_UNITY{"player_unity_handler"};
    // The attribute's code, the role, and the new value.
    static constexpr Event<uint32_t, int32_t, uint32_t> PLAYER_ATT_HANDLER{"player_sceneRoleAtt_handler"};
    static constexpr Event<> PLAYER_ENTER_INIT{"player_enter_init"};
    // The tapped place in the scene.
    static constexpr Event<platform::Point> PLAYER_CLICK_SCENEN{"player_click_scenen"};
};

} // namespace config

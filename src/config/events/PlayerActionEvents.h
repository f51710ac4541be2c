// What roles do in the scene, as the game server tells it, and what the scene tells in turn.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct PlayerActionEvents {
    static constexpr std::string_view ACTION = "msg_playeraction_action"; // PlayerEquipVo
    // The picked world object (GameObject); whether to act on it (default true).
    static constexpr std::string_view PLAYER_SELECTED = "msg_playeraction_selected";
    // The selected world object (GameObject).
    static constexpr std::string_view PLAYER_SELECTED_HANDLER = "msg_playeraction_selected_handler";
    static constexpr std::string_view ENTER_MAP_INFO = "enter_map_info";           // EnterMapActionVo
    static constexpr std::string_view PLAYER_WALK = "player_walk";                 // PlayerWalkReceiveVo
    static constexpr std::string_view PLAYER_ATTACK = "player_attack";             // PlayerCombatReceiveVo
    static constexpr std::string_view PLAYER_ATTACK_SKILL = "player_attack_skill"; // UseSkillReceiveVo
    // The entering player's record (PlayerVo).
    static constexpr std::string_view PLAYER_ENTERMAP = "msg_playeraction_info";
    // PlayerInfoReceiveVo.
    static constexpr std::string_view PLAYER_ENTERMAP_COMMAND = "PLAYER_ENTERMAP_COMMAND";
    // PlayerWalkActionReceiveVo.
    static constexpr std::string_view MSG_PLAYER_WALK_ACTION = "msg_player_walk_action";
    // PlayerSmallActionReceiveVo.
    static constexpr std::string_view MSG_PLAYER_SMALL_ACTION = "msg_player_small_action";
    static constexpr std::string_view CHANGE_SCENE = "change_scene";
    // New map resource id; previous map resource id.
    static constexpr std::string_view CHANGE_SCENE_COMPLETE = "change_scene_complete";
    // The hero's direction.
    static constexpr std::string_view PLAYER_WALK_TOBECONTINUE = "player_walk_tobecontinue";
    static constexpr std::string_view PLAYER_HIDE_SCENE = "player_hide_scene";
    static constexpr std::string_view MAP_ITEM = "msg_map_item"; // MapItemReceiveVo
    static constexpr std::string_view AVATOR = "player_avator";  // AvatorVo
    static constexpr std::string_view SETFLAG = "player_setFlag";
    static constexpr std::string_view PLAYER_SELF_WALK = "player_self_walk";
    static constexpr std::string_view PUZZLE_ACTION = "puzzle_action";                   // PuzzleReceiveVo
    static constexpr std::string_view PUZZLE_LOG = "puzzle_log";                         // PuzzleLogReceiveVo
    static constexpr std::string_view WORLD_BOSS_UPDATE_TIME = "world_boss_update_time"; // BossTimeReceiveVo
    static constexpr std::string_view WORLD_BOSS_DETAIL = "world_boss_detail"; // BossDetailReceiveVo
    static constexpr std::string_view ONLINE_AWARD = "online_award";           // OnlineReceiveVo
    static constexpr std::string_view SYS_AWARD = "sys_awrad";                 // SysAwrdReceiveVo
    static constexpr std::string_view NEW_CARD = "new_card";                   // NewCardReceiveVo
    static constexpr std::string_view NEW_CARD_AWARD = "new_card_award";       // NewCardAwardReceiveVo
    // A record {action, userid, and value (hide flag) or mountType}.
    static constexpr std::string_view PLAYER_MOUNT = "player_mount_handler";
    static constexpr std::string_view PLAYER_UNITY = "player_unity_handler"; // a record {action, userid}
    // A record {type, id, value} of one attribute change.
    static constexpr std::string_view PLAYER_ATT_HANDLER = "player_sceneRoleAtt_handler";
    static constexpr std::string_view PLAYER_ENTER_INIT = "player_enter_init";
    // The tapped point in scene coordinates.
    static constexpr std::string_view PLAYER_CLICK_SCENEN = "player_click_scenen";
};

} // namespace config

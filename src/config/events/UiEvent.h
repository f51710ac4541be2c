// What features ask of each other and of the shared windows.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct UiEvent {
    // Windows and detail boxes.
    // What the box is to show.
    static constexpr std::string_view SUSPENDED_BOX_SHOW = "suspendedBoxShow";
    static constexpr std::string_view SUSPENDED_BOX_HIDE = "suspended_box_hide";
    // Window name (the window class's NAME).
    static constexpr std::string_view NORMAL_WINDOW_SHOW = "normalWindowShow";
    static constexpr std::string_view NORMAL_WINDOW_CLOSE = "normalWindowClose"; // window name
    static constexpr std::string_view MINI_WINDOW_SHOW = "miniWindowShow";       // window name
    static constexpr std::string_view MINI_WINDOW_CLOSE = "miniWindowClose";     // window name
    static constexpr std::string_view CLOSE_ALL_WINDOW = "close_all_window";
    static constexpr std::string_view CLOSE_WINDOW_NPC = "close_window_npc";

    // Start-up, login, connection and rename.
    static constexpr std::string_view MSG_UI_INITILIZED = "msg_ui_initilized";
    static constexpr std::string_view MSG_LOGIN_DISPLAY = "msg_login_display";
    static constexpr std::string_view SECOND_HEART = "second_heart";
    static constexpr std::string_view MIN_HEART = "min_heart";
    static constexpr std::string_view MSG_MAINUI_DISPLAY = "msg_mainUi_display";
    // DataSaveReceiveVo.
    static constexpr std::string_view DATA_SAVE = "data_save";
    static constexpr std::string_view RECONECTION = "reconection";
    static constexpr std::string_view SELECT_SERVER_SHOW = "selectServerShow";
    static constexpr std::string_view MSG_RENAME = "msg_rename";               // RenameReceVo
    static constexpr std::string_view KICK_PLAYER_EVENT = "kick_player_event"; // KickPlayerReceVo
    static constexpr std::string_view UPDATE_TIPS_SHOW = "updateTipsShow";     // title text; body text
    static constexpr std::string_view LOGIN_BTN_HIDE = "loginBtnHide";
    // Rename window type (default 1); pass-through flag (default false).
    static constexpr std::string_view MSG_RENAME_OPENWINDOW = "msg_rename_openwindow";
    static constexpr std::string_view MSG_RENAME_CLOSEWINDOW = "msg_rename_closewindow";
    static constexpr std::string_view MSG_RENAMEINFO_COMMAND = "msg_renameInfo_command"; // RenameInfoReceVo
    static constexpr std::string_view MSG_ROLEOPERT_INFO = "msg_roleOpert_info"; // RoleOperteReceiveVo
    static constexpr std::string_view MSG_ROLEEXTEND_COMMAND = "msg_roleextend_command"; // RoleExtendReceVo

    // Main screen, tasks, skills and guides.
    // Whether the main screen is visible (true/false).
    static constexpr std::string_view MSG_UI_VISIBLE = "msg_ui_visible";
    static constexpr std::string_view MSG_NPC_CHAT = "msg_npc_chat";             // NpcChatReceiveVo
    static constexpr std::string_view MSG_CLICK_JOYSTICK = "msg_click_joystick"; // the touch event
    // Page index (default 0).
    static constexpr std::string_view MSG_TASK_DETAILS_DISPLAY = "msg_task_details_display";
    static constexpr std::string_view MSG_TASK_FOLLOW_REFRESH = "msg_task_follow_refresh";
    static constexpr std::string_view ROLE_SELECTED = "role_selected"; // id of the selected role (0 = none)
    static constexpr std::string_view MSG_COOLDOWN_RECEIVE = "msg_cooldown_receive";   // CDReceiveVo
    static constexpr std::string_view MSG_CD_RECEIVE = "msg_cd_receive";               // CDReceiveVo
    static constexpr std::string_view MAIN_UI_SKILL_REFRESH = "main_ui_skill_refresh"; // skill id
    static constexpr std::string_view MAIN_SKILL_RECE_END = "main_skill_rece_end";
    // Whether the scene is a transform scene; a number (default 0).
    static constexpr std::string_view CHALLENGE_SHOW = "challenge_show";
    static constexpr std::string_view AUTO_CHANGE_PKMODE = "auto_change_pkmode";
    // Item id; callback run when the window closes.
    static constexpr std::string_view GET_EQUIP_SHOW = "getEquipShow";
    static constexpr std::string_view GET_SKILL_SHOW = "getSkillShow"; // skill id
    static constexpr std::string_view GET_PET_SHOW = "getPetShow";
    // Icon bitmap; start point; skill id.
    static constexpr std::string_view ADD_SKILL_TO_MAIN = "addSkillToMain";
    // List of unlocked system numbers; list of announcement texts.
    static constexpr std::string_view OPEN_SYSTEM_SHOW = "openSystemShow";
    static constexpr std::string_view OPEN_MAIN_BUTTON = "openMainButton";
    // Icon bitmap; start point; button index.
    static constexpr std::string_view ADD_ITEM_TO_MAIN_BUTTON = "addItemToMainButton";
    static constexpr std::string_view CHECK_LEVEL_UNLOCK = "checkLevelUnlock"; // null
    static constexpr std::string_view CHECK_MOUNT_LEVEL_UNLOCK = "checkMountLevelUnlock";
    static constexpr std::string_view SHOW_FRIST_GUIDE = "showFristGuide";
    static constexpr std::string_view SHOW_AUTOPLAY_GUIDE = "showAutoPlayGuide";
    static constexpr std::string_view SHOW_CHALLANGE_QUIT_GUIDE = "showChallangeQuitGuide";
    static constexpr std::string_view SHOW_TASKFLOOWLIST = "show_taskfloowlist";
    static constexpr std::string_view HIDE_SHOW_PLAYER = "hide_show_player";
    // Show (true) or hide (false).
    static constexpr std::string_view SHOW_HIDE_CITY_WAR_SKILL = "show_hide_city_war_skill";
    static constexpr std::string_view JUMP_GUIDE = "jumpGuide";
    static constexpr std::string_view JUMP_GUIDE_HIDE = "jumpGuideHide";

    // Chat.
    // A chat line that has arrived (ChatReceiveVo).
    static constexpr std::string_view MSG_CHAT_INFO = "msg_chat_info";
    // The player's own line just sent (ChatSendVo).
    static constexpr std::string_view MSG_CHAT_INFO_SELF = "msg_chat_info_self";
    static constexpr std::string_view MSG_CHAT_APP = "msg_chat_app"; // a formatted chat line (ChatOutputVo)
    // Channel to show (default 2030, the world channel).
    static constexpr std::string_view MSG_CHAT_DISPLAY = "msg_chat_display";
    static constexpr std::string_view CHAT_INSERT_FACE = "chatInsertFace";         // face number
    static constexpr std::string_view CHAT_INSERT_ITEM = "chatInsertItem";         // item id (unsigned)
    static constexpr std::string_view CHAT_INSERT_PETCARD = "chat_insert_petcard"; // the card (PetCardVo)

    // Role window, attributes and equipment.
    // Pass-through flag of the window (default false).
    static constexpr std::string_view MSG_ROLE_WINDOW_DISPLAY = "MSG_role_window_display";
    static constexpr std::string_view ROLE_ATT_HP = "role_att_hp"; // role id; new HP (default 0)
    static constexpr std::string_view RECEATT = "receatt";
    static constexpr std::string_view UPDATE_USER_ATT = "update_user_att";
    static constexpr std::string_view ROLE_SELF_INIT = "role_self_init";
    static constexpr std::string_view ROLE_CLEAR_EQUIP = "RoleClearEquip"; // equipment position (unsigned)
    static constexpr std::string_view MSG_SKILL_WINDOW_DISPLAY = "msg_skill_window_display";
    // Pass-through flag of the window (default false).
    static constexpr std::string_view EQUIP_SHOW_WINDOW = "equip_show_window";
    static constexpr std::string_view EQUIP_ADD = "equip_add";             // the item (ItemVo)
    static constexpr std::string_view EQUIP_STONE_ADD = "equip_stone_add"; // the gem (ItemVo)
    // Equipment id, 0 or -1 (default 0).
    static constexpr std::string_view EQUIP_CHANGE_SUCCESS = "equip_change_success";
    static constexpr std::string_view EQUIP_CHANGE_SUCCESS_STONE = "equip_change_success_stone";
    static constexpr std::string_view EVERY_MONEY_REFRESH = "every_money_refresh";

    // Social, player details, marriage and mentorship.
    static constexpr std::string_view MSG_SOCIAL_WINDOW_DISPLAY = "msg_social_window_display";
    static constexpr std::string_view SOCIAL_UPDATE_TEAM_INFO = "social_update_team_info";
    static constexpr std::string_view SOCIAL_CLOSE_WINDOW = "socialCloseWindow";
    static constexpr std::string_view MSG_SOCIAL_FRIEND_LIST = "msg_social_friend_list"; // FriendReceiveVo
    // Friend group id.
    static constexpr std::string_view SOCIAL_UPDATE_FRIEND_LIST = "social_update_friend_list";
    static constexpr std::string_view SOCIAL_RECE_INVITED_FRIEND = "social_rece_invited_friend";
    static constexpr std::string_view SOCIAL_FIND_PLAYER_RES = "social_find_player_res";
    // Player id; look kind (1 player, 2 pet, 3 mount; default 1); pet or mount id (default 0).
    static constexpr std::string_view MSG_SHOW_PLAYERDETAILS = "msg_show_playerdetails";
    static constexpr std::string_view MSG_PLAYER_DETAILS_RECE = "msg_player_details_rece";
    // Lock flag (default false).
    static constexpr std::string_view LOCK_FRIEND_WATERING = "lockFriendWatering";
    static constexpr std::string_view MSG_MARRYOPERT_COMMAND = "msg_marryopert_command"; // MarryOpertReceVo
    static constexpr std::string_view MSG_MARRYINFO_COMMAND = "msg_marryinfo_command";   // MarryInfoReceVo
    // The second parameter of the small action that announced it.
    static constexpr std::string_view MENTOR_GIVEEXP_DISPLAY = "mentor_giveexp_display";

    // Guild and guild contests.
    static constexpr std::string_view CLIQUE_INFO_LIST = "clique_info_list"; // CliqueListReceVo
    static constexpr std::string_view CLIQUE_UPDATE_LIST = "clique_update_list";
    static constexpr std::string_view UNITY_WINDOW_DISPLAY = "unityWindowDisplay"; // page index (default 0)
    static constexpr std::string_view UNITY_DONATE_WINDOW_DISPLAY = "unity_donate_window_display";
    static constexpr std::string_view UNITY_DONATE_WINDOW_REFRESH = "unity_donate_window_refresh";
    static constexpr std::string_view UNITY_PART_SHOW = "unityPartShow";
    static constexpr std::string_view UPDATE_UNITY_STATE = "updateUnityState";
    static constexpr std::string_view UPDATE_UNITY_INFO = "updateUnityInfo"; // GetUnityInfoReceiveVo, or null
    static constexpr std::string_view UPDATE_UNITY_LIST_INFO = "updateUnityListInfo";
    static constexpr std::string_view UPDATE_UNITY_LIST_REQUEST_INFO = "updateUnityListRequestInfo";
    static constexpr std::string_view UPDATE_UNITY_MEMEBER_LIST_INFO = "updateUnityMemberListInfo";
    static constexpr std::string_view UPDATE_UNITY_REQUEST_LIST_INFO = "updateUnityRequestListInfo";
    static constexpr std::string_view UPDATE_UNITY_REQUEST_LAND_INFO = "update_unity_request_land_info";
    static constexpr std::string_view MSG_UNITY_LAND = "msg_unity_land"; // UnityLandReceVo
    static constexpr std::string_view UPDATE_UNITY_ALLY_LIST_INFO = "updateUnityAllyInfo";
    static constexpr std::string_view UPDATE_UNITY_ALLY_REQUEST_LIST_INFO = "updateUnityAllyRequestListInfo";
    static constexpr std::string_view UNITY_INVITE_SHOW = "unityInviteShow";
    static constexpr std::string_view UPDATE_UNITY_LOGS = "updateUnityLogs";
    static constexpr std::string_view MSG_CITY_WAR_RECEIVE = "msg_city_war_receive"; // CityWarReceiveVo

    // Shops, VIP and top-up, activities, challenges and other features.
    static constexpr std::string_view MSG_NPC_SHOP_ITEMS = "msg_npc_shop_items"; // NpcShopReceiveVo
    // NpcShopReceiveVo (optional, default null).
    static constexpr std::string_view NPC_SHOP_OPEN = "npc_shop_open";
    static constexpr std::string_view NPC_SHOP_ITEM_PRICE = "npc_shop_item_price"; // NpcShopItemVo
    static constexpr std::string_view MSG_CONSIGN_WINDOW_DISPLAY = "msg_consign_window_display";
    // Pass-through flag of the window (default false); a room record {roomId, mapId} that opens the
    // multiplayer page (default null).
    static constexpr std::string_view CHALLENGE_SHOW_WINDOW = "challenge_show_window";
    static constexpr std::string_view STORE_SHOW = "store_show";
    static constexpr std::string_view STORE_LIMIT_SHOW = "store_limit_show";
    static constexpr std::string_view STORE_BUY_NUM_SHOW = "StoreBuyNumShow"; // two unsigned numbers
    static constexpr std::string_view STORE_OPEN_PAGE_BY_INDEX = "store_open_page_by_index"; // page index
    static constexpr std::string_view CHALLENGE_UPDATE = "challenge_update";
    static constexpr std::string_view VIP_SHOW = "vip_show";
    static constexpr std::string_view VIP_UPDATE_LEVEL = "vip_update_level";
    static constexpr std::string_view VIP_UPDATE_DAY = "vip_update_day";
    static constexpr std::string_view COINS_TREE_SHOW = "coins_tree_show";
    // Pass-through flag of the window (default false).
    static constexpr std::string_view MSG_ACTIVITY_DISPLAY = "msg_activity_display";
    static constexpr std::string_view UPDATE_VIP = "updateVip";
    static constexpr std::string_view SIMPLE_FB_MSG = "simple_fb_msg"; // SimpleFbReceVo
    static constexpr std::string_view SHOW_RECHARGE = "show_recharge";
    static constexpr std::string_view SHOW_SELECT_RECHARGE = "show_select_recharge";
    static constexpr std::string_view SHOW_CARD_RECHARGE = "show_card_recharge";
    static constexpr std::string_view MULTIP_PLAYER_ROOM_LIST_SHOW = "multipPlayerRoomListShow";
    static constexpr std::string_view MULTIP_PLAYER_ROOM_INFO_SHOW = "multipPlayerRoomInfoShow";
    static constexpr std::string_view MULTIP_PLAYER_REMOVE_PLAYER = "multipPlayerRemovePlayer";
    static constexpr std::string_view SHOW_LOGIN_PRIZE = "show_login_prize";
    static constexpr std::string_view MSG_FLYROLE_COMMAND = "msg_flyRole_command";     // FlyRoleVo
    static constexpr std::string_view MSG_FLYLUN_COMMAND = "msg_flyLun_command";       // FlyLunReceVo
    static constexpr std::string_view MSG_KAPLAINFO_COMMAND = "msg_kaplainfo_command"; // KaplaReceiveVo
    // KaplaInviteReceVo.
    static constexpr std::string_view MSG_KAPLAINVITE_COMMAND = "msg_kaplainvite_command";
    static constexpr std::string_view SHOW_EXIT_TIPS = "show_exit_tips";
    static constexpr std::string_view MSG_EXIT_TIPS_NUM = "msg_exit_tips_num";
};

} // namespace config

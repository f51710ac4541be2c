// What features ask of each other and of the shared windows.
#pragma once

#include "framework/Event.h"

#include <string>
#include <vector>

namespace engine {
struct StagePress;
}
namespace modules::openSystem {
// Forward-declared so that this header does not depend on the openSystem module; a sender that
// builds a callback includes the definition.
struct CloseCallback;
}
namespace net {
struct CDReceiveVo;
struct ChatReceiveVo;
struct ChatSendVo;
struct CityWarReceiveVo;
struct CliqueListReceVo;
struct DataSaveReceiveVo;
struct FlyLunReceVo;
struct FlyRoleVo;
struct FriendReceiveVo;
struct GetUnityInfoReceiveVo;
struct KaplaInviteReceVo;
struct KaplaReceiveVo;
struct KickPlayerReceVo;
struct MarryInfoReceVo;
struct MarryOpertReceVo;
struct NpcChatReceiveVo;
struct NpcShopReceiveVo;
struct PetCardVo;
struct RenameInfoReceVo;
struct RenameReceVo;
struct RoleExtendReceVo;
struct RoleOperteReceiveVo;
struct SimpleFbReceVo;
struct UnityLandReceVo;
} // namespace net
namespace platform {
class Bitmap;
struct Record;
} // namespace platform
namespace stores {
struct ChatOutputVo;
}
namespace widgets {
struct SuspendeBoxVo;
}

namespace config {

using framework::Event;

struct ItemVo;
struct NpcShopItemVo;

// Many of these events carry nothing and only say that something has changed or is wanted. Their
// listeners read the state elsewhere, so a sender must update that state first. In five events a
// bool tells whether an open window stays, which is not the show-or-hide value of
// SHOW_HIDE_CITY_WAR_SKILL.
struct UiEvent {
    // Windows and detail boxes.
    static constexpr Event<widgets::SuspendeBoxVo> SUSPENDED_BOX_SHOW{"suspendedBoxShow"};
    // Cannot say which box is meant, while SUSPENDED_BOX_SHOW passes a full description of one.
    static constexpr Event<> SUSPENDED_BOX_HIDE{"suspended_box_hide"};
    // The window is found by text, so renaming its class also means changing the strings that
    // senders pass; the compiler does not connect the two.
    static constexpr Event<std::string> NORMAL_WINDOW_SHOW{"normalWindowShow"};   // the window class's NAME
    static constexpr Event<std::string> NORMAL_WINDOW_CLOSE{"normalWindowClose"}; // window name
    // Mini windows have their own pair of events with the same argument type as the normal pair,
    // so a name sent to the wrong pair still compiles.
    static constexpr Event<std::string> MINI_WINDOW_SHOW{"miniWindowShow"};       // window name
    static constexpr Event<std::string> MINI_WINDOW_CLOSE{"miniWindowClose"};     // window name
    // Takes no window name, so a sender cannot spare a particular window through it.
    static constexpr Event<> CLOSE_ALL_WINDOW{"close_all_window"};
    static constexpr Event<> CLOSE_WINDOW_NPC{"close_window_npc"};

    // Start-up, login, connection and rename.
    static constexpr Event<> MSG_UI_INITILIZED{"msg_ui_initilized"};
    static constexpr Event<> MSG_LOGIN_DISPLAY{"msg_login_display"};
    // Neither this nor MIN_HEART passes a time; a listener that needs the clock or a count has to
    // keep its own.
    static constexpr Event<> SECOND_HEART{"second_heart"};
    static constexpr Event<> MIN_HEART{"min_heart"};
    static constexpr Event<> MSG_MAINUI_DISPLAY{"msg_mainUi_display"};
    static constexpr Event<net::DataSaveReceiveVo> DATA_SAVE{"data_save"};
    static constexpr Event<> RECONECTION{"reconection"};
    static constexpr Event<> SELECT_SERVER_SHOW{"selectServerShow"};
    static constexpr Event<net::RenameReceVo> MSG_RENAME{"msg_rename"};
    static constexpr Event<net::KickPlayerReceVo> KICK_PLAYER_EVENT{"kick_player_event"};
    // Two strings in a fixed order: swapping them compiles and puts the text where the title
    // belongs.
    static constexpr Event<std::string, std::string> UPDATE_TIPS_SHOW{"updateTipsShow"}; // title; text
    static constexpr Event<> LOGIN_BTN_HIDE{"loginBtnHide"};
    // RenameKind; whether an open window stays.
    static constexpr Event<int32_t, bool> MSG_RENAME_OPENWINDOW{"msg_rename_openwindow"};
    // Does not repeat the RenameKind given on opening, so a listener cannot tell from the event
    // which kind is being closed.
    static constexpr Event<> MSG_RENAME_CLOSEWINDOW{"msg_rename_closewindow"};
    // Its type is RenameInfoReceVo and not the RenameReceVo of MSG_RENAME; the names are close,
    // but the types are unrelated here.
    static constexpr Event<net::RenameInfoReceVo> MSG_RENAMEINFO_COMMAND{"msg_renameInfo_command"};
    static constexpr Event<net::RoleOperteReceiveVo> MSG_ROLEOPERT_INFO{"msg_roleOpert_info"};
    static constexpr Event<net::RoleExtendReceVo> MSG_ROLEEXTEND_COMMAND{"msg_roleextend_command"};

    // Main screen, tasks, skills and guides.
    static constexpr Event<bool> MSG_UI_VISIBLE{"msg_ui_visible"};
    static constexpr Event<net::NpcChatReceiveVo> MSG_NPC_CHAT{"msg_npc_chat"};
    // Passes the whole press, as Messages::STAGESELECTED does, but without the flag for a jump.
    static constexpr Event<engine::StagePress> MSG_CLICK_JOYSTICK{"msg_click_joystick"};
    static constexpr Event<int32_t> MSG_TASK_DETAILS_DISPLAY{"msg_task_details_display"}; // unused page
    static constexpr Event<> MSG_TASK_FOLLOW_REFRESH{"msg_task_follow_refresh"};
    // Since 0 is taken for no role, a listener tests for it before looking anything up: 17 selects
    // role 17, while 0 leaves nothing selected.
    static constexpr Event<int32_t> ROLE_SELECTED{"role_selected"}; // role id; 0: none
    static constexpr Event<net::CDReceiveVo> MSG_COOLDOWN_RECEIVE{"msg_cooldown_receive"};
    // Shares its payload type with MSG_COOLDOWN_RECEIVE but is a separate event, so subscribing to
    // one does not cover the other.
    static constexpr Event<net::CDReceiveVo> MSG_CD_RECEIVE{"msg_cd_receive"};
    static constexpr Event<int32_t> MAIN_UI_SKILL_REFRESH{"main_ui_skill_refresh"}; // skill id
    // Without a skill id a listener cannot limit its work to one skill, as it can with
    // MAIN_UI_SKILL_REFRESH.
    static constexpr Event<> MAIN_SKILL_RECE_END{"main_skill_rece_end"};
    // Whether the map is an arena; the opponent's id, 0: not known yet.
    static constexpr Event<bool, int32_t> CHALLENGE_SHOW{"challenge_show"};
    static constexpr Event<> AUTO_CHANGE_PKMODE{"auto_change_pkmode"};
    // Item type; runs when the window closes.
    static constexpr Event<int32_t, modules::openSystem::CloseCallback> GET_EQUIP_SHOW{"getEquipShow"};
    // Has no close callback, unlike GET_EQUIP_SHOW, so a sender cannot tie its next step to the
    // closing of the window through this event.
    static constexpr Event<int32_t> GET_SKILL_SHOW{"getSkillShow"}; // skill id
    // Does not say which pet; the listener has to know that from elsewhere.
    static constexpr Event<> GET_PET_SHOW{"getPetShow"};
    // Icon; where it starts; skill id.
    static constexpr Event<platform::Bitmap, double, double, int32_t> ADD_SKILL_TO_MAIN{"addSkillToMain"};
    // Numbers of the systems that open; texts.
    static constexpr Event<std::vector<int32_t>, std::vector<std::string>> OPEN_SYSTEM_SHOW{"openSystemShow"};
    static constexpr Event<> OPEN_MAIN_BUTTON{"openMainButton"};
    // Icon; where it starts; button.
    static constexpr Event<platform::Bitmap, double, double, int32_t> ADD_ITEM_TO_MAIN_BUTTON{
        "addItemToMainButton"};
    // The level is not passed here or in CHECK_MOUNT_LEVEL_UNLOCK. A listener reads it for itself,
    // so the new level has to be stored before sending, or the check runs against the old one.
    static constexpr Event<> CHECK_LEVEL_UNLOCK{"checkLevelUnlock"};
    static constexpr Event<> CHECK_MOUNT_LEVEL_UNLOCK{"checkMountLevelUnlock"};
    static constexpr Event<> SHOW_FRIST_GUIDE{"showFristGuide"};
    static constexpr Event<> SHOW_AUTOPLAY_GUIDE{"showAutoPlayGuide"};
    static constexpr Event<> SHOW_CHALLANGE_QUIT_GUIDE{"showChallangeQuitGuide"};
    static constexpr Event<> SHOW_TASKFLOOWLIST{"show_taskfloowlist"};
    // Gives no direction, unlike the bool of the next event, so the sender cannot ask for shown or
    // hidden in particular.
    static constexpr Event<> HIDE_SHOW_PLAYER{"hide_show_player"};
    // Show (true) or hide (false).
    static constexpr Event<bool> SHOW_HIDE_CITY_WAR_SKILL{"show_hide_city_war_skill"};
    static constexpr Event<> JUMP_GUIDE{"jumpGuide"};
    // The jump guide uses two events for show and hide where the city war skills use one with a
    // bool, so a listener needs both.
    static constexpr Event<> JUMP_GUIDE_HIDE{"jumpGuideHide"};

    // Chat.
    static constexpr Event<net::ChatReceiveVo> MSG_CHAT_INFO{"msg_chat_info"}; // a line that has arrived
    // The payload is the send type, so a handler of MSG_CHAT_INFO does not fit and the player's
    // own line needs separate handling.
    static constexpr Event<net::ChatSendVo> MSG_CHAT_INFO_SELF{"msg_chat_info_self"}; // the player's own line
    static constexpr Event<stores::ChatOutputVo> MSG_CHAT_APP{"msg_chat_app"};        // a formatted line
    // Here 0 is a real channel, not an empty value as in ROLE_SELECTED, so it must not be skipped
    // as missing.
    static constexpr Event<int32_t> MSG_CHAT_DISPLAY{"msg_chat_display"}; // channel; 0: the world's
    static constexpr Event<int32_t> CHAT_INSERT_FACE{"chatInsertFace"};   // face number
    // Passes only the id, so the listener has to look the item up; CHAT_INSERT_PETCARD passes the
    // card itself.
    static constexpr Event<int32_t> CHAT_INSERT_ITEM{"chatInsertItem"};   // item id
    static constexpr Event<net::PetCardVo> CHAT_INSERT_PETCARD{"chat_insert_petcard"};

    // Role window, attributes and equipment.
    // Whether an open window stays.
    static constexpr Event<bool> MSG_ROLE_WINDOW_DISPLAY{"MSG_role_window_display"};
    // The value is the new total and not the difference: a role that falls from 500 to 420 is sent
    // as 420, not as -80. Both arguments are int32_t, so the order has to be watched.
    static constexpr Event<int32_t, int32_t> ROLE_ATT_HP{"role_att_hp"}; // role id; new value
    static constexpr Event<> RECEATT{"receatt"};
    // Does not name the attribute or its value, so a listener has to refresh whatever attributes
    // it shows.
    static constexpr Event<> UPDATE_USER_ATT{"update_user_att"};
    static constexpr Event<> ROLE_SELF_INIT{"role_self_init"};
    // The argument is a place and not an item id; both would be int32_t, so a mix-up compiles.
    static constexpr Event<int32_t> ROLE_CLEAR_EQUIP{"RoleClearEquip"}; // place of the equipment
    static constexpr Event<> MSG_SKILL_WINDOW_DISPLAY{"msg_skill_window_display"};
    static constexpr Event<bool> EQUIP_SHOW_WINDOW{"equip_show_window"}; // whether an open window stays
    static constexpr Event<ItemVo> EQUIP_ADD{"equip_add"};
    // Has the same payload type as EQUIP_ADD, so the event alone tells the listener that the item
    // is to be used as a gem.
    static constexpr Event<ItemVo> EQUIP_STONE_ADD{"equip_stone_add"}; // the gem
    static constexpr Event<> EQUIP_CHANGE_SUCCESS{"equip_change_success"};
    // Gems have their own success event, so a listener that must react to both kinds of change
    // subscribes to this and to EQUIP_CHANGE_SUCCESS.
    static constexpr Event<> EQUIP_CHANGE_SUCCESS_STONE{"equip_change_success_stone"};
    // Passes neither currency nor amount, so a listener rereads each balance it shows.
    static constexpr Event<> EVERY_MONEY_REFRESH{"every_money_refresh"};

    // Social, player details, marriage and mentorship.
    static constexpr Event<> MSG_SOCIAL_WINDOW_DISPLAY{"msg_social_window_display"};
    static constexpr Event<> SOCIAL_UPDATE_TEAM_INFO{"social_update_team_info"};
    static constexpr Event<> SOCIAL_CLOSE_WINDOW{"socialCloseWindow"};
    static constexpr Event<net::FriendReceiveVo> MSG_SOCIAL_FRIEND_LIST{"msg_social_friend_list"};
    // Limits the update to one group, so a listener showing another group can compare the number
    // and leave its list alone.
    static constexpr Event<int32_t> SOCIAL_UPDATE_FRIEND_LIST{"social_update_friend_list"}; // group
    static constexpr Event<> SOCIAL_RECE_INVITED_FRIEND{"social_rece_invited_friend"};
    // The players found are not passed, so they have to be stored before this is sent.
    static constexpr Event<> SOCIAL_FIND_PLAYER_RES{"social_find_player_res"};
    // Player id; 1: player, 2: pet, 3: mount; id of the pet or mount.
    static constexpr Event<int32_t, int32_t, int32_t> MSG_SHOW_PLAYERDETAILS{"msg_show_playerdetails"};
    // Carries neither the details nor the player id. After two requests in a row with
    // MSG_SHOW_PLAYERDETAILS, the event alone does not tell whose details have come.
    static constexpr Event<> MSG_PLAYER_DETAILS_RECE{"msg_player_details_rece"};
    static constexpr Event<bool> LOCK_FRIEND_WATERING{"lockFriendWatering"};
    static constexpr Event<net::MarryOpertReceVo> MSG_MARRYOPERT_COMMAND{"msg_marryopert_command"};
    static constexpr Event<net::MarryInfoReceVo> MSG_MARRYINFO_COMMAND{"msg_marryinfo_command"};
    static constexpr Event<int32_t> MENTOR_GIVEEXP_DISPLAY{"mentor_giveexp_display"}; // who gives it

    // Guild and guild contests.
    static constexpr Event<net::CliqueListReceVo> CLIQUE_INFO_LIST{"clique_info_list"};
    // CLIQUE_INFO_LIST brings the received record; this one brings nothing, so the list must be in
    // place before it is sent.
    static constexpr Event<> CLIQUE_UPDATE_LIST{"clique_update_list"};
    static constexpr Event<int32_t> UNITY_WINDOW_DISPLAY{"unityWindowDisplay"}; // page
    static constexpr Event<> UNITY_DONATE_WINDOW_DISPLAY{"unity_donate_window_display"};
    // Separate from the display event, so data can be renewed without asking for the window to be
    // shown.
    static constexpr Event<> UNITY_DONATE_WINDOW_REFRESH{"unity_donate_window_refresh"};
    static constexpr Event<> UNITY_PART_SHOW{"unityPartShow"};
    static constexpr Event<> UPDATE_UNITY_STATE{"updateUnityState"};
    // Null: the record in the store has changed.
    static constexpr Event<net::GetUnityInfoReceiveVo> UPDATE_UNITY_INFO{"updateUnityInfo"};
    // From here on the UPDATE_UNITY events carry nothing, unlike UPDATE_UNITY_INFO, which may
    // bring a record. Change the data first and send second, or listeners redraw the old lists.
    static constexpr Event<> UPDATE_UNITY_LIST_INFO{"updateUnityListInfo"};
    static constexpr Event<> UPDATE_UNITY_LIST_REQUEST_INFO{"updateUnityListRequestInfo"};
    static constexpr Event<> UPDATE_UNITY_MEMEBER_LIST_INFO{"updateUnityMemberListInfo"};
    static constexpr Event<> UPDATE_UNITY_REQUEST_LIST_INFO{"updateUnityRequestListInfo"};
    static constexpr Event<> UPDATE_UNITY_REQUEST_LAND_INFO{"update_unity_request_land_info"};
    // Brings the land record itself, while UPDATE_UNITY_REQUEST_LAND_INFO only announces a change.
    static constexpr Event<net::UnityLandReceVo> MSG_UNITY_LAND{"msg_unity_land"};
    static constexpr Event<> UPDATE_UNITY_ALLY_LIST_INFO{"updateUnityAllyInfo"};
    static constexpr Event<> UPDATE_UNITY_ALLY_REQUEST_LIST_INFO{"updateUnityAllyRequestListInfo"};
    static constexpr Event<> UNITY_INVITE_SHOW{"unityInviteShow"};
    static constexpr Event<> UPDATE_UNITY_LOGS{"updateUnityLogs"};
    static constexpr Event<net::CityWarReceiveVo> MSG_CITY_WAR_RECEIVE{"msg_city_war_receive"};

    // Shops, VIP and top-up, activities, challenges and other features.
    static constexpr Event<net::NpcShopReceiveVo> MSG_NPC_SHOP_ITEMS{"msg_npc_shop_items"};
    // Has the same payload type as MSG_NPC_SHOP_ITEMS, so only the event separates the list of
    // goods from the request to open the shop.
    static constexpr Event<net::NpcShopReceiveVo> NPC_SHOP_OPEN{"npc_shop_open"};
    static constexpr Event<NpcShopItemVo> NPC_SHOP_ITEM_PRICE{"npc_shop_item_price"};
    static constexpr Event<> MSG_CONSIGN_WINDOW_DISPLAY{"msg_consign_window_display"};
    // Whether an open window stays; a room {roomId, mapId} to join, or null.
    static constexpr Event<bool, platform::Record> CHALLENGE_SHOW_WINDOW{"challenge_show_window"};
    static constexpr Event<> STORE_SHOW{"store_show"};
    static constexpr Event<> STORE_LIMIT_SHOW{"store_limit_show"};
    // Two numbers of one type: swapped arguments compile, so a new sender has to follow the order
    // its listener reads them in.
    static constexpr Event<int32_t, int32_t> STORE_BUY_NUM_SHOW{"StoreBuyNumShow"};
    // Chooses the page, which STORE_SHOW cannot do because it has no argument.
    static constexpr Event<int32_t> STORE_OPEN_PAGE_BY_INDEX{"store_open_page_by_index"}; // page index
    static constexpr Event<> CHALLENGE_UPDATE{"challenge_update"};
    static constexpr Event<> VIP_SHOW{"vip_show"};
    // The level and the days change through separate events, and neither passes the new number; a
    // listener showing both needs both.
    static constexpr Event<> VIP_UPDATE_LEVEL{"vip_update_level"};
    static constexpr Event<> VIP_UPDATE_DAY{"vip_update_day"};
    static constexpr Event<> COINS_TREE_SHOW{"coins_tree_show"};
    static constexpr Event<bool> MSG_ACTIVITY_DISPLAY{"msg_activity_display"}; // whether an open window stays
    static constexpr Event<> UPDATE_VIP{"updateVip"};
    static constexpr Event<net::SimpleFbReceVo> SIMPLE_FB_MSG{"simple_fb_msg"};
    // The three recharge events are told apart by name alone and have no page argument, so each
    // needs its own listener.
    static constexpr Event<> SHOW_RECHARGE{"show_recharge"};
    static constexpr Event<> SHOW_SELECT_RECHARGE{"show_select_recharge"};
    static constexpr Event<> SHOW_CARD_RECHARGE{"show_card_recharge"};
    static constexpr Event<> MULTIP_PLAYER_ROOM_LIST_SHOW{"multipPlayerRoomListShow"};
    static constexpr Event<> MULTIP_PLAYER_ROOM_INFO_SHOW{"multipPlayerRoomInfoShow"};
    // Does not say which player was removed, so a listener has to compare with the room's current
    // members.
    static constexpr Event<> MULTIP_PLAYER_REMOVE_PLAYER{"multipPlayerRemovePlayer"};
    // True when the window comes up unasked, false when something asked for it; this differs from
    // the bool of MSG_ACTIVITY_DISPLAY, which concerns a window already open.
    static constexpr Event<bool> SHOW_LOGIN_PRIZE{"show_login_prize"}; // whether it opens by itself
    static constexpr Event<net::FlyRoleVo> MSG_FLYROLE_COMMAND{"msg_flyRole_command"};
    static constexpr Event<net::FlyLunReceVo> MSG_FLYLUN_COMMAND{"msg_flyLun_command"};
    static constexpr Event<net::KaplaReceiveVo> MSG_KAPLAINFO_COMMAND{"msg_kaplainfo_command"};
    static constexpr Event<net::KaplaInviteReceVo> MSG_KAPLAINVITE_COMMAND{"msg_kaplainvite_command"};
    static constexpr Event<> SHOW_EXIT_TIPS{"show_exit_tips"};
    // Despite NUM in the name no number is passed; the listener has to obtain it elsewhere.
    static constexpr Event<> MSG_EXIT_TIPS_NUM{"msg_exit_tips_num"};
};

} // namespace config

// What the small actions ask for or tell, and the numbered scripts. Include it only where a code is named: a
// new code then compiles few files.
#pragma once

#include <cstdint>

namespace net {

struct PlayerSmallActionType {
    static constexpr int32_t MSG_SMALL_ACTION_FLYMAP = 1;
    static constexpr int32_t MSG_SMALL_ACTION_FLYMAPBYITEM = 2;
    static constexpr int32_t MSG_SMALL_ACTION_OPENTASKDIALOG = 3;
    static constexpr int32_t MSG_SMALL_ACTION_ACCPET_TASK = 4;
    static constexpr int32_t MSG_SMALL_ACTION_GIVEUPTASK = 5;
    static constexpr int32_t MSG_SMALL_ACTION_COMMIT_TASK = 6;
    static constexpr int32_t MSG_SMALL_ACTION_FAILTASKTIMEOUT = 7;
    static constexpr int32_t MSG_SMALL_ACTION_SHOWCLIENTCARTOON = 8;
    static constexpr int32_t MSG_SMALL_ACTION_PROCESSLUAACTION = 9;
    static constexpr int32_t MSG_SMALL_ACTION_REQUESTLEARNMAGIC = 10;
    static constexpr int32_t MSG_SMALL_ACTION_MOUNTTRAINACTION = 9;
    static constexpr int32_t MSG_SMALL_ACTION_MOUNTMIRAGEACTION = 14;
    static constexpr int32_t MSG_SMALL_ACTION_BindEudemonMagic = 11;
    static constexpr int32_t MSG_SMALL_ACTION_UnBindEudemonMagic = 12;
    static constexpr int32_t PET_WASH = 15;
    static constexpr int32_t IF_SAVE_WASH = 16;
    static constexpr int32_t GET_DATA_AFTER_WASH = 17;
    static constexpr int32_t PET_SKILL_UPGRADE = 23;
    static constexpr int32_t REQUEST_RELIFE = 19;
    static constexpr int32_t MSG_RELIFE = 20;
    static constexpr int32_t MSG_SMALL_ACTION_PETCALLUPACTION = 21;
    static constexpr int32_t MSG_SMALL_ACTION_PETRECALLACTION = 22;
    static constexpr int32_t PKMODEL = 24;
    static constexpr int32_t UPDATEPKMODEL = 25;
    static constexpr int32_t MSG_SMALL_ACTION_PETEXCHANGECARD = 9;
    static constexpr int32_t MSG_SMALL_ACTION_PETCANCELMRIAGE = 27;
    static constexpr int32_t PET_RELEASE = 26;
    static constexpr int32_t MSG_SYNC_USERTEMPDATA = 28;
    static constexpr int32_t MSG_ACTION_STARTUP = 29;
    static constexpr int32_t MSG_ECTYPE = 30;
    static constexpr int32_t MSG_SMALL_ACTION_QueryUserTmpData = 33;
    static constexpr int32_t THEATER_DISTORY = 34;
    static constexpr int32_t MSG_SMALL_ACTION_QUERYUSERSOMECOUNT = 35;
    static constexpr int32_t MSG_SMALL_ACTION_RETURNUSERSOMECOUNT = 36;
    static constexpr int32_t MSG_TRANSPORTERROAD = 38;
    static constexpr int32_t MSG_REQUEST_DRUG_SINGLE = 41;
    static constexpr int32_t MSG_RECE_DRUG_SINGLE = 42;
    static constexpr int32_t MSG_REQUEST_ROLE_ADVANCE_PROP = 43;
    static constexpr int32_t MSG_RECE_ROLE_ADVANCE_PROP_INFO = 44;
    static constexpr int32_t MSG_SET_LOWFLOW = 45;
    static constexpr int32_t MSG_QUERY_LOWFLOW = 46;
    static constexpr int32_t MSG_CLIQUE_RANK = 50;
    static constexpr int32_t MSG_ENTER_ACTIVITY = 52;
    static constexpr int32_t MSG_LEAVE_ACTIVITY = 53;
    static constexpr int32_t GET_STRENGTHEN_COOL_DOWN = 54;
    static constexpr int32_t CLEAR_COOL_DOWN = 55;
    static constexpr int32_t SEARCH_BOSS_DETAIL = 56;
    static constexpr int32_t SEARCH_NEWCARD_AWARD = 57;
    static constexpr int32_t QUERY_PLAYER_POS_SEND = 70;
    static constexpr int32_t QUERY_PLAYER_POS_RECEIVE = 71;
    static constexpr int32_t MSG_CLIENTTYPE_RECEVICE = 75;
    static constexpr int32_t MSG_CLIENTTYPE_CHANGE = 76;
    static constexpr int32_t MSG_REQUEST_PETCARD_MAXBAG = 77;
    static constexpr int32_t MSG_PETCARD_MAXBAG = 78;
    static constexpr int32_t QUERY_UNITY_ACTIVITY_INFO = 79;
    static constexpr int32_t MSG_UNITY_ACTIVITY_INFO = 80;
    static constexpr int32_t ASK_STORY_INFO = 1001;
    static constexpr int32_t MSG_ACTIVITY_TIME = 1002;
    static constexpr int32_t MSG_ACTIVITY_CAMP = 1003;
    static constexpr int32_t MSG_ACTIVITY_INTEGRAL = 1004;
    static constexpr int32_t MSG_DEAD_STRONG = 1005;
    static constexpr int32_t SYN_STORY_TIMES = 1006;
    static constexpr int32_t SEARCH_ONLINE_INFO = 1007;
    static constexpr int32_t SYS_ONLINE_INFO = 1008;
    static constexpr int32_t SYS_COINS_TREE_TIME = 1009;
    static constexpr int32_t SYS_COINS_TREE_TIME_RETURN = 1010;
    static constexpr int32_t LOOK_INFO_PLAYER = 1011;
    static constexpr int32_t LOOK_INFO_PET = 1012;
    static constexpr int32_t LOOK_INFO_MOUNT = 1013;
    static constexpr int32_t MOUNT_ADVANCE_BLESS = 1014;
    static constexpr int32_t MOUNT_ADVANCE_ACTION = 1015;
    static constexpr int32_t UNITY_LAND_STATE = 1016;
    static constexpr int32_t MSG_UNITY_CAR_AWARD = 1017;
    static constexpr int32_t MSG_UNITY_CAR_HLEP = 1018;
    static constexpr int32_t MSG_REQUEST_CAR_SYNCINFO = 1019;
    static constexpr int32_t MSG_OPEN_CUSTOM_DIY_NOTICE = 1020;
    static constexpr int32_t MSG_SMALL_ACTION_CANNOT_BE_ATTACK_NOTIFY = 1021;
    static constexpr int32_t MSG_SMALL_ACTION_UNITY_CAR_END = 1022;
    static constexpr int32_t MSG_CITY_WAR_CHANGE_UNITY = 1023;
    static constexpr int32_t MSG_CITY_WAR_YX = 1024;
    static constexpr int32_t MSG_CITY_WAR_MAIN = 1025;
    static constexpr int32_t MSG_QUERY_CITY_WAR_INFO = 1026;
    static constexpr int32_t MSG_CITY_WAR_OPEN = 1027;
    static constexpr int32_t MSG_CITY_WAR_FB_INFO = 1028;
    static constexpr int32_t MSG_CITY_SKILL_INFO = 1029;
    static constexpr int32_t MSG_AGREE_GIVEEXP = 1030;
    static constexpr int32_t MSG_BUFF_POWER = 1031;
    static constexpr int32_t LOGIN_PRIZE_ITEM_QUERY_ACTION = 1032;
    static constexpr int32_t LOGIN_PRIZE_ITEMS_ACTION = 1033;
    static constexpr int32_t RANDOM_LOGIN_PRIZE_ACTION = 1034;
    static constexpr int32_t GET_UNITY_LOGS = 2000;
    static constexpr int32_t MSG_SMALL_ACTION_SYNCHRONIZE_UNIONIFO = 2001;
    static constexpr int32_t MSG_RECH_INTEGRAL_SEND = 1035;
    static constexpr int32_t MSG_RECH_INTEGRAL_RECE = 1036;
    static constexpr int32_t MSG_RECH_TIPSCOUNT = 1037;
    static constexpr int32_t MSG_REQUEST_MAP_POS = 1040;
    static constexpr int32_t MSG_WARFARE_SIGNIN = 1152;
    static constexpr int32_t MSG_WARFARE_VOTE = 1155;
    static constexpr int32_t MSG_WARFARE_ENTER = 1153;
    static constexpr int32_t MSG_WARFARE_GIVEUP = 1154;
    static constexpr int32_t MSG_WARFARE_READY = 1041;
    static constexpr int32_t MSG_WARFARE_COOLDOWN = 1039;
    static constexpr int32_t MSG_WARFARE_REMINDENTER = 1038;
    static constexpr int32_t MSG_WARFARE_LEAVE = 1156;
    static constexpr int32_t MSG_WARFARE_STATUS = 1043;
    static constexpr int32_t MSG_CHANGE_DRESS = 4789;
    static constexpr int32_t MSG_UNITY_LEAGUE_VOTE = 1044;
    static constexpr int32_t MSG_SKILL_SCORE_REQUEST = 88;
    static constexpr int32_t MSG_SKILL_SCORE_RECE = 89;
    static constexpr int32_t MSG_REQUEST_OTHER_ITEMDETAIL = 86;
    static constexpr int32_t MSG_DJINNI_PORP = 82;
    static constexpr int32_t MSG_SMALL_ACTION_CANCEL_REBORN_PANEL = 3000;
    static constexpr int32_t QUERY_DREAM_SCORE = 90;
    static constexpr int32_t MSG_DREAM_SCORE = 91;
    static constexpr int32_t MSG_REQUEST_EXIT_TIPS = 631;
    static constexpr int32_t MSG_RECE_EXIT_TIPS = 632;
};

// Numbers of server scripts. The features name their own.
struct LuaScriptActionType {
    static constexpr int32_t ADD_STORY_TIMES = 1032; // buy further entries to the story dungeons
};

} // namespace net

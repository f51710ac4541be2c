/*
 * Lists what a mad message can be about: one topic for each code that a message of the game or
 * forum server may carry. allTopics() tries the ids against the message tables, makes a blank
 * message of each to find its action field, and lets addTopics() expand the rows that describe the
 * id. An id without a row gets a default one. The topics of one id on one server stand side by
 * side, game before forum; MadMessages counts on this when it steps from the first topic of an id
 * to its others.
 */
#include "world/script/MadTopics.h"

#include "net/MessageTable.h"
#include "net/messages/ChatMessages.h"
#include "world/Services.h"
#include "world/script/MessageFields.h"

namespace world {

using net::Protocol;

namespace {

// Codes from `first` to `last`, both included. The braces matter in a list of them: {{1, 4}} is
// one range with the codes 1, 2, 3 and 4, while {1, 4} is two ranges with one code each.
struct Range {
    // Not explicit, so that a plain number can stand among the ranges of a row.
    Range(int32_t only) : first(only), last(only) {}
    Range(int32_t first, int32_t last) : first(first), last(last) {}
    int32_t first, last;
};
using Ranges = std::vector<Range>;

// One way to fill a message. An id may have several rows, whose topics add up: PLAYER_SMALL_ACTION
// has one for the actions themselves and four for codes that stand in a parameter under a fixed
// action.
struct Row {
    uint16_t id;
    // The tables whose keys suit the message. An empty list leaves the choice open to any table.
    std::vector<std::string_view> tables;
    Ranges codes = {};     // `usualCodes` when empty
    std::string path = {}; // of the code; the message's action when empty
    int32_t action = -1;   // under which the codes stand, if they are not the action themselves
};

// Seven codes, 0 to 6.
const Ranges usualCodes = {{0, 6}};
// Expands to 11 codes in each row that uses it. It must stand above `rows`, which copies it while
// the program starts, and objects of one source file are initialised from top to bottom.
const Ranges activities = {1002, 1107, 1300, {1400, 1401}, {1500, 1501}, 1600, 2001, {2100, 2101}};
// All but changeMap are actions under which a row puts codes into the parameters; changeMap marks
// a topic as one of the session.
constexpr int32_t changeMap = Small::MSG_SMALL_ACTION_FLYMAP, temporaryData = Small::MSG_SYNC_USERTEMPDATA,
                  scriptResult = Small::MSG_SMALL_ACTION_PROCESSLUAACTION,
                  activityTime = Small::MSG_ACTIVITY_TIME, customWindow = Small::MSG_OPEN_CUSTOM_DIY_NOTICE;

// Messages that are not listed get the usual codes, and keys of any table.
// clang-format off
const std::vector<Row> rows = {
    {Protocol::PLAYER_SMALL_ACTION, {"taskInfo", "itemCfg", "plotCfg", "skillCfg", "mapConfig", "buffCfg", "activityCfg"},
        {{0, 92}, {631, 632}, {1001, 1044}, {1152, 1156}, {2000, 2001}, 3000, 4789}},
    {Protocol::PLAYER_SMALL_ACTION, {"itemCfg"},
        {{1008, 1013}, {1017, 1018}, 1024, 1032, 1034, 1077, 1109, 1155, 1310, 660010}, "params.0", scriptResult},
    {Protocol::PLAYER_SMALL_ACTION, {"storyFbCfg"},
        {9999, 10001, 10008, 11010, 11011, 11039, {12001, 12003}, 12581}, "params.1", temporaryData},
    {Protocol::PLAYER_SMALL_ACTION, {}, {{5, 11}}, "params.0", customWindow},
    {Protocol::PLAYER_SMALL_ACTION, {}, activities, "params.0", activityTime},
    {Protocol::MSG_GAMEHINT, {"notice", "activityCfg", "itemCfg", "unityActivity"},
        {{3, 17}, 21, 27, 34, 35, 50, 56, 150, {487, 489}, 690, 691, 1998, 3000, {4000, 4004}, {5000, 5005}}},
    {Protocol::MSG_GAMEHINT, {}, activities, "param2", net::GameHintType::ACTIVITY_START},
    {Protocol::MSG_GAMEHINT, {}, activities, "param2", net::GameHintType::ACTIVITY_END},
    {Protocol::USER_ATT, {"mountConfig", "itemCfg", "pokerTypeCfg"},
        {8, {101, 125}, {172, 177}, 196, 207, 236, 254, {280, 285}, 402, 415, 500, 600, {1001, 1022}},
        "attributes.0.type", 0},
    {Protocol::USER_ATT, {}, {402, {1001, 1022}}, "attributes.0.type", 1},
    {Protocol::MSG_LOGIN_ACTION, {"mapConfig"}, {{0, 25}}},
    {Protocol::MSG_KICK_PLAYER, {}, {{0, 13}}, "reason"},
    {Protocol::MSG_CREATEROLE, {}, {{0, 4}}, "result"},
    {Protocol::MSG_NAME, {}, {0, 49, 100}},
    {Protocol::USER_INFO, {"modelInfo", "mountConfig", "itemCfg"}},
    {Protocol::PLAYER_INFO, {"npcInfo", "monsterInfo", "modelInfo", "mountConfig", "itemCfg"}, {{0, 9}}, "job"},
    {Protocol::PLAYER_WALK, {}, {0, 1, 4, 40}},
    {Protocol::PLAYER_WALK_RETURN, {}, {{0, 4}, 999, 4224}},
    {Protocol::PLAYER_MAPITEM, {"itemCfg"}},
    {Protocol::MSG_INTERACT, {}, {0, 2, 14, 21, 29}},
    {Protocol::MSG_MAGICEFFECT, {"skillCfg", "skillEffect"}, {{0, 8}}, "dir"},
    {Protocol::PLAYER_SKILL_SYNC, {"skillCfg"}, {0, 1, 99}},
    {Protocol::MSG_SKILLACTION, {"skillCfg"}, {{0, 9}}},
    {Protocol::MSG_COOLDOWN, {"skillCfg", "itemCfg"}},
    {Protocol::MSG_BUFF, {"buffCfg"}},
    {Protocol::MSG_SKILL_CHEATS_OPERATE, {"skillCfg", "skillCheats"}, {{3, 10}}},
    {Protocol::MSG_SKILL_CHEATS_SLOT, {"skillCfg"}},
    {Protocol::MSG_SKILL_CHEATS_INFO, {"skillCheats"}},
    {Protocol::MSG_CHAT_EXTEND, {"itemCfg", "pokerTypeCfg"}, {1000, {2000, 2005}, 2013, 2030, 2034, {2095, 2099}}, "channel"},
    {Protocol::MSG_NPCDIALOG, {"npcInfo", "taskInfo"}, {{100, 103}, 201}},
    {Protocol::MSG_TASK, {"taskInfo"}, {{0, 13}, 99}},
    {Protocol::OPERATE_ITEMS, {"itemCfg"}, {{3, 8}, 18, 25, 43, 44, 47, 57, 65, {99, 102}, 113, 116}},
    {Protocol::MSG_ITEMINFO, {"itemCfg", "equipEffect"}},
    {Protocol::MSG_PLAYDETAIL, {"itemCfg"}},
    {Protocol::MSG_EQUIP, {"itemCfg", "equipEffect"}, {{5, 7}, {62, 64}, {70, 75}, {104, 106}, {116, 124}, {130, 149}}},
    {Protocol::MSG_GET_LIMIT_DATA, {"goods", "goodsLimit", "itemCfg"}},
    {Protocol::RAND_NPC_SHOP, {"itemCfg", "npcInfo"}},
    {Protocol::MSG_STALL, {"itemCfg"}, {{0, 13}}},
    {Protocol::MSG_MAIL, {"itemCfg"}, {{1, 10}, 20, {30, 36}}},
    {Protocol::PET_EUDEMON, {"mountConfig", "pokerTypeCfg"}},
    {Protocol::MSG_PET_INFO_ALL, {"mountConfig", "pokerTypeCfg", "mriageCfg"}},
    {Protocol::MSG_MRIAGE, {"mriageCfg", "mountConfig"}},
    {Protocol::MSG_PET_HORO, {}, {{0, 8}}},
    {Protocol::MSG_PETCARD, {"pokerTypeCfg"}, {{0, 7}, 122}},
    {Protocol::MSG_PETCARD_OPERATE, {"pokerTypeCfg", "itemCfg"}, {{1, 18}, {101, 136}}},
    {Protocol::MSG_POKER_FIGHT, {"pokerTypeCfg", "skillCfg"}},
    {Protocol::MSG_POKER_STEP, {"skillCfg", "buffCfg"}, {{1, 11}, {100, 105}}, "steps.0.effect", 1},
    {Protocol::MSG_POKER_STEP, {"skillCfg", "buffCfg"}},
    {Protocol::MSG_POKER_BOSS, {"pokerTypeCfg"}, {{1, 18}}},
    {Protocol::MSG_POKER_INVITE, {"pokerTypeCfg"}, {{1, 18}}},
    {Protocol::MSG_KAPLA_INVITE, {}, {1, 1001}},
    {Protocol::MSG_KAPLA_INFO, {}, {{0, 5}}, "state"},
    {Protocol::TEAM_ACTION, {"mapConfig"}, {{1, 24}, {31, 41}, {50, 62}}},
    {Protocol::TEAM_POSITION, {"mapConfig"}},
    {Protocol::FRIEND_ACTION, {"mapConfig"}, {1, {10, 28}, 38, 110, 111}},
    {Protocol::MSG_MENTOR_LIST, {}, {{0, 7}}},
    {Protocol::MSG_MENTOR_OPERATE_RESULT, {}, {{0, 15}}},
    {Protocol::MSG_MARRY_OPEART, {}, {{0, 7}}},
    {Protocol::MSG_MARRY_INFO, {}, {{0, 3}}, "nType"},
    {Protocol::MSG_TOPLIST, {}, {{1, 11}, {23, 26}, {101, 104}}},
    {Protocol::MSG_RANKEXTEND, {"rankPower"}, {{1, 11}, {101, 104}}},
    {Protocol::MSG_QUERY_RANK_ACTIVITY, {"rank"}},
    {Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL, {"rank"}},
    {Protocol::MSG_UNITY, {}, {{1, 30}, {1001, 1031}, {2000, 2001}}},
    {Protocol::MSG_UNITY_LIST, {}, {{0, 4}}, "kind"},
    {Protocol::MSG_UNITY_REQUEST_JOIN_LIST, {}, {{0, 3}}, "kind"},
    {Protocol::MSG_UNITY_DEPOT_RECE, {"itemCfg"}},
    {Protocol::MSG_UNITY_STORE, {"itemCfg"}},
    {Protocol::MSG_UNITY_LAND, {"unityLandCfg"}},
    {Protocol::MSG_UNITY_ACTIVITY_INFO, {"unityActivity"}},
    {Protocol::MSG_WARFARE_INFO, {}, {1, 1001, 1002}},
    {Protocol::MSG_WARFARE_GROUP, {}, {1, 1001, 1002}},
    {Protocol::MSG_WARFARE_RANK, {}, {1, 1001}},
    {Protocol::MSG_STORYFB, {"storyFbCfg"}},
    {Protocol::MSG_STORY_SWEEP, {"storyFbCfg", "itemCfg"}},
    {Protocol::STORY_PASS_AWARD, {"storyFbCfg", "itemCfg"}},
    {Protocol::SIMPLE_FB, {"simpleFbCfg"}},
    {Protocol::MSG_MULTIP_PLAYER, {}, {{0, 10}}},
    {Protocol::MSG_MULTIP_PLAYEER_ROOM_LIST, {"fbConfig", "storyFbCfg"}},
    {Protocol::BOSS_DETAIL, {"worldBoss"}},
    {Protocol::BOSS_UPDATE_TIME, {"worldBoss"}},
    {Protocol::PUZZLE_ACTION, {"pullzeCfg"}},
    {Protocol::MSG_RECHAWARD, {"itemCfg"}, {{1, 10}}},
    {Protocol::NEW_CARD_AWARD, {"itemCfg"}},
    {Protocol::ONLINE_AWRAD, {"itemCfg"}},
    {Protocol::SYS_AWRAD, {"itemCfg"}},
    {Protocol::MSG_COINS_TREE, {}, {{0, 13}}},
};
// clang-format on

constexpr uint16_t sessionMessages[] = {Protocol::LOGIN_ACCSERVER_REVEIVE,
                                        Protocol::GAMESERVER_INFO,
                                        Protocol::MSG_CREATEROLE,
                                        Protocol::MSG_ROLEOPERTE,
                                        Protocol::MSG_LOGIN_ACTION,
                                        Protocol::MSG_KICK_PLAYER,
                                        Protocol::USER_INFO};

// Empty for a message without an action.
std::string actionPath(net::INetMsg& message) {
    // The first of these names that holds a number wins, so a text called `action` is passed over
    // in favour of a later name.
    const platform::Value fields = fieldsOf(message);
    for (const char* name : {"action", "sAction", "cAction", "nAction"})
        if (fields[name].isNumber()) return name;
    return {};
}

// Makes one topic for each code of the row. The first row of USER_ATT begins with the code 8 under
// action 0, so its first topic sets the action to 0 and `attributes.0.type` to 8; the next ones
// have 101, 102 and so on in place of the 8.
void addTopics(std::vector<Topic>& topics, const Row& row, const std::string& action, bool ofForum) {
    // `action` is the path that actionPath() has found, and may be empty; row.action is the number
    // to put there.
    const std::string& path = row.path.empty() ? action : row.path;
    for (const Range& range : row.codes.empty() ? usualCodes : row.codes) {
        for (int32_t code = range.first; code <= range.last; ++code) {
            Topic topic{row.id, {}, row.tables, ofForum};
            // 0 is an action like others, as in USER_ATT, so only a negative number means that
            // there is none. A row with an action needs a message in which actionPath() finds a
            // field for it.
            if (row.action >= 0) topic.codes.emplace_back(action, row.action);
            // A message with neither a path nor an action still gets a topic for each code, only
            // without codes to set. With the usual codes these are seven equal topics, so it comes
            // up seven times in a pack.
            if (!path.empty()) topic.codes.emplace_back(path, code);
            // Either the id as a whole belongs to the session, or it is the small action that
            // changes the map. For the latter the code must be the action itself: the same number
            // in a parameter means something else, hence path == action.
            topic.ofSession =
                std::ranges::count(sessionMessages, row.id) > 0 ||
                (row.id == Protocol::PLAYER_SMALL_ACTION && path == action && code == changeMap);
            topics.push_back(std::move(topic));
        }
    }
}

} // namespace

std::vector<Topic> allTopics() {
    std::vector<Topic> topics;
    // The ids of the two servers are separate, so the same number may be listed once for each.
    for (const bool ofForum : {false, true}) {
        // Stops at 65534. With <= the loop would never end, since a uint16_t goes from 65535 back
        // to 0.
        for (uint16_t id = 1; id < UINT16_MAX; ++id) {
            const auto* const answer = (ofForum ? net::tables().forum : net::tables().game).findAnswer(id);
            if (!answer) continue;
            // One blank message is enough to see which fields the id has; it is thrown away at
            // once.
            const std::string action = actionPath(*answer->make());
            // Rows are matched by id alone, so a row serves both servers if both know the id. Rows
            // of one id need not be neighbours in the table, since their topics are gathered here.
            for (const Row& row : rows)
                if (row.id == id) addTopics(topics, row, action, ofForum);
            // No row fits, so a temporary one with empty tables and codes stands in, and the id
            // still gets its topics.
            if (!std::ranges::count(rows, id, &Row::id)) addTopics(topics, {id, {}}, action, ofForum);
        }
    }
    return topics;
}

} // namespace world

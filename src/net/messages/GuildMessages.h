// The guild itself: what is asked of it and told about it, its record, and its long lists, which come page by
// page.
#pragma once

#include "config/FeatureRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"
#include "platform/core/Callback.h"
#include "platform/data/Ids.h"

namespace net {

// The answer to a request has its number plus 1000. From 1031 on, the server speaks unasked.
struct UnityActionType {
    static constexpr uint32_t CREATE_UNITY = 1; // texts: name, notice
    static constexpr uint32_t CREATE_UNITY_RESULT = 1001;
    static constexpr uint32_t MODI_POST = 2; // text: the notice
    static constexpr uint32_t MODE_POST_RESULT = 1002;
    static constexpr uint32_t REQUEST_JOIN = 3; // targetId: the guild
    static constexpr uint32_t REQUEST_JOIN_RESULT = 1003;
    static constexpr uint32_t REQUEST_JOIN_ACCEPT = 4; // targetId: the applicant
    static constexpr uint32_t REQUEST_JOIN_ACCEPT_RESULT = 1004;
    static constexpr uint32_t INVITE_JOIN = 5; // targetId: the player
    // To the player who is invited, param1: the guild; texts: its name, its leader's.
    static constexpr uint32_t INVITE_JOIN_RESULT = 1005;
    static constexpr uint32_t INVITE_JOIN_ACCEPT = 6;           // targetId: the guild
    static constexpr uint32_t INVITE_JOIN_ACCEPT_RESULT = 1006; // text: its name
    static constexpr uint32_t REQUEST_QUIT = 7;
    static constexpr uint32_t REQUEST_QUIT_RESULT = 1007;
    static constexpr uint32_t KICKOUT = 8; // targetId: the member
    static constexpr uint32_t KICKOUT_RESULT = 1008;
    static constexpr uint32_t CHANGE_RANK = 9; // targetId: the member, param1: his new job
    static constexpr uint32_t CHANGE_RANK_RESULT = 1009;
    static constexpr uint32_t LEADER_DEMISE = 10;          // the same
    static constexpr uint32_t LEADER_DEMISE_RESULT = 1010; // targetId: the leader; perhaps a text: his name
    static constexpr uint32_t REQUEST_JOIN_REFUSE = 11;    // targetId: the applicant
    static constexpr uint32_t REQUEST_JOIN_REFUSE_RESULT = 1011;
    static constexpr uint32_t REQUEST_JOIN_CANCEL = 12; // targetId: the guild
    static constexpr uint32_t REQUEST_JOIN_CANCEL_RESULT = 1012;
    static constexpr uint32_t INVITE_JOIN_REFUSE = 13; // targetId: the guild
    static constexpr uint32_t INVITE_JOIN_REFUSE_RESULT = 1013;
    // Lists. param1: the page, param2: rows on it.
    static constexpr uint32_t GET_UNITY_ALLY_REQUEST_LIST = 17;
    static constexpr uint32_t GET_UNITY_MEMBER_LIST = 21;
    static constexpr uint32_t Get_UNITY_LIST = 22;
    static constexpr uint32_t GET_UNITY_REQUEST_LIST = 23;
    static constexpr uint32_t GET_UNITY_INFO = 18; // targetId: the guild
    // param1: the building, from 9: base, bookstore, shop, storage; param2: 1.
    static constexpr uint32_t MSG_SYNDICATE_CLIENT_ACTION_REQUEST_BUILDING_UPLEV = 20;
    // param1: the building, param2: its new level, param3: the guild's supplies.
    static constexpr uint32_t MSG_SYNDICATE_CLIENT_ACTION_RETURN_BUILDING_UPLEV = 1020;
    // targetId: the guild, param1: 1 coins, 2 ingots, 3 an item, param2: how much, param3: the item's type.
    static constexpr uint32_t MSG_SYNDICATE_CLIENT_ACTION_REQUEST_USER_DONATE = 24;
    // param1: the hero's contribution, param2: construction points, param3: supplies.
    static constexpr uint32_t MSG_SYNDICATE_CLIENT_ACTION_RETURN_USER_DONATE = 1024;
    // Alliances. targetId: the other guild.
    static constexpr uint32_t REQUEST_UNITY_ALLY = 25;
    static constexpr uint32_t REQUEST_UNITY_ALLY_RESULT = 1025;
    static constexpr uint32_t ACCEPT_UNITY_ALLY = 26;
    static constexpr uint32_t ACCEPT_UNITY_ALLY_RESULT = 1026;
    static constexpr uint32_t REFUSE_UNITY_ALLY = 27;
    static constexpr uint32_t REFUSE_UNITY_ALLY_RESULT = 1027;
    static constexpr uint32_t REQUEST_UNITY_ALLY_CANCEL = 28;
    static constexpr uint32_t REQUEST_UNITY_ALLY_CANCEL_RESULT = 1028;
    static constexpr uint32_t UNITY_ALLY_BREAK = 29;
    static constexpr uint32_t UNITY_ALLY_BREAK_RESULT = 1029;
    static constexpr int32_t MSG_SYNDICATE_CLIENT_ACTION_REQUEST_QUERY_AREAINFO = 30; // brings the lands
    // param1: level, param2: construction points, param3: supplies.
    static constexpr uint32_t UNITY_UPGRADE = 1031;
    // userId: a player, targetId: his guild or 0, param1: his job; text: the guild's name.
    static constexpr uint32_t UPDATE_UNITY_INFO = 2000;
    // userId: the player, param1: the guild's rank, param2 and 3: his contribution, to spend and in total.
    static constexpr uint32_t UPDATE_UNITY_PROFFER = 2001;

    // Actions of UnityMeritSendVo.
    static constexpr uint32_t REQUEST_UNITY_MEIRT_INFO = 1;
    static constexpr uint32_t REQUEST_UNITY_MEIRT_UPLEV = 3;
    // Server scripts of the escort cart.
    static constexpr uint32_t MSG_GETTRANSPORTE = 1343;
    static constexpr uint32_t MSG_REFRESHCARCOLOR = 1349;
};

struct UnityAction {
    uint32_t action = 0; // a UnityActionType code
    uint32_t result = 0; // 0 success, or the number of an error
    uint32_t userId = 0; // who asks; of what the server tells: the player concerned
    uint32_t targetId = 0;
    uint32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0, param5 = 0;
    Checked<std::string> stringArray;

protected:
    void payload(Wire& w);
};
struct UnitySendVo : SendVo, UnityAction {
    explicit UnitySendVo(uint32_t action = 0) : SendVo(Protocol::MSG_UNITY) { this->action = action; }
    void layout(Wire& w) override { payload(w); }
};
struct UnityReceiveVo : ReceiveVo, UnityAction {
    void layout(Wire& w) override { payload(w); }
};

// The record of the hero's guild.
struct GetUnityInfoReceiveVo : ReceiveVo {
    uint32_t action = 0, result = 0;
    uint32_t unityId = 0, leaderId = 0;
    uint32_t unityLevel = 0;
    uint32_t unityGrow = 0;  // construction points towards the next level
    uint32_t unityMoney = 0; // supplies
    uint32_t memberAmount = 0;
    uint32_t warScore = 0; // fighting power
    uint32_t buildBaseLevel = 0, buildBookstoreLevel = 0, buildShopLevel = 0, buildStorageLevel = 0;
    uint32_t proffer = 0, historyProffer = 0; // the hero's contribution, to spend and in total
    uint32_t rank = 0;
    std::string unityName, leaderName;
    std::string unityPost; // the notice

    void layout(Wire& w) override;
};

// A guild in a list. Flags are 1 when they are set.
struct UnityListItemVo : platform::Object {
    uint32_t id = 0, level = 0;
    uint32_t num = 0; // members
    uint32_t power = 0;
    std::string leaderName, unityName;
    uint32_t isRequest = 0; // the hero has asked to join
    uint32_t isAlly = 0;
    uint32_t isRequestAlly = 0; // the hero's guild has asked for an alliance
};
// A member of the hero's guild, or who asks to become one.
struct UnityRequestJoinListItemVo : platform::Object {
    uint32_t id = 0, level = 0, job = 0, sex = 0;
    uint32_t rank = 0; // his job in the guild
    uint32_t time = 0; // last seen, in seconds since 1970
    uint32_t isOnline = 0;
    uint32_t power = 0;
    uint32_t profValue = 0, maxProfValue = 0; // contribution, to spend and in total
    std::string name;
};
template <class Entry>
struct UnityPage : platform::Object {
    uint32_t totalCount = 0;  // entries of the whole list
    uint32_t currentPage = 0; // from 1
    std::vector<platform::Ref<Entry>> list;
};
using UnityListReceiveVo = UnityPage<UnityListItemVo>;
using UnityRequestJoinReceiveVo = UnityPage<UnityRequestJoinListItemVo>;

struct GetUnityListReceive : RecordVo<UnityListReceiveVo> {
    static constexpr uint32_t GUILDS = 1;
    static constexpr uint32_t ALLIES = 2;
    static constexpr uint32_t ALLY_REQUESTS = 3;

    uint32_t kind = 0;
    void layout(Wire& w) override;
};
struct GetUnityRequestJoinListReceive : RecordVo<UnityRequestJoinReceiveVo> {
    static constexpr uint32_t MEMBERS = 1;
    static constexpr uint32_t JOIN_REQUESTS = 2;

    uint32_t kind = 0; // any other brings nothing
    void layout(Wire& w) override;
};
struct UnityLogsReceive : RecordVo<config::UnityLogsReceiveVo> {
    uint32_t unityId = 0;
    void layout(Wire& w) override;
};

// What is known of the hero's guild. Each list is null until its first page has come; beside it stand the ids
// of its entries in the same order, those of the log being places in the whole log. The guild store derives
// from this.
struct UnityLists {
    inline static platform::Ref<GetUnityInfoReceiveVo> unityInfo;
    inline static bool idGetUnityInfoed = false; // the record has come since the login

    // Guilds or allies: whichever came last.
    inline static platform::Ref<UnityListReceiveVo> unityListReceiveVo;
    inline static platform::Ids unityListData;
    inline static platform::Ref<UnityListReceiveVo> unityAllyRequestVo;
    inline static platform::Ids unityAllyRequestListData;
    inline static platform::Ref<UnityRequestJoinReceiveVo> unityMemberReceiveVo;
    inline static platform::Ids unityMemberListData;
    inline static platform::Ref<UnityRequestJoinReceiveVo> unityRequestJoinReceiveVo;
    inline static platform::Ids unityRequestJoinListData;
    inline static platform::Ref<config::UnityLogsReceiveVo> logs;
    inline static platform::Ids logsData;

    static void clearLists(); // as before the first message
};

// Rows that one page of a list shows; 0 before its view is built. Each view derives from its own, so that ROW
// is the view's.
enum class UnityList : uint8_t { guilds, allies, allyRequests, members, joinRequests, logs };
template <UnityList>
struct UnityRows {
    inline static uint32_t ROW = 0;
};

// Told how many guilds ask for an alliance, and how many players to join: the numbers of two badges.
inline platform::Callback<uint32_t> countAllyRequests, countJoinRequests;

} // namespace net

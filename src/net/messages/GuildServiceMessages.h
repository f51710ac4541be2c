// What a guild offers its members: depot, shop, skills, help for an escort cart, lands and activities.
#pragma once

#include "config/FeatureRecords.h"
#include "config/ItemRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace config {
struct UnityLandStaticVo;
}

namespace net {

struct UnityDepotSendVo : SendVo {
    static constexpr int32_t UNITY_DEPOT_STOCK = 1;
    static constexpr int32_t UNITY_DEPOT_GIVE = 2;       // `amount` of each type to each of the members
    static constexpr int32_t UNITY_DEPOT_ADDTOSTOCK = 3; // `type` is the id of the item in the bag

    explicit UnityDepotSendVo(int32_t action = 0)
        : SendVo(Protocol::MSG_UNITY_DEPOT_REQUEST), action(action) {}
    int32_t action;
    std::vector<platform::Ref<config::ItemVo>> items; // only `type` and `amount` are sent
    std::vector<int32_t> userIds;

    void layout(Wire& w) override;
};
struct UnityDepotReceiveVo : ReceiveVo {
    static constexpr int32_t UNITY_DEPOT_STOCK = 1;
    static constexpr int32_t UNITY_DEPOT_ADDTOSTOCK = 2; // what was put in just now

    int32_t action = 0, result = 0;
    std::vector<platform::Ref<config::ItemVo>> items;

    void layout(Wire& w) override;
};

struct UnityDepotMemberSendVo : SendVo {
    static constexpr int32_t UNITY_DEPOT_MEMBER = 1;

    explicit UnityDepotMemberSendVo(int32_t pageNum = 0, int32_t count = 0)
        : SendVo(Protocol::MSG_UNITY_DEPOT_MEMBER), pageNum(pageNum), count(count) {}
    int32_t action = UNITY_DEPOT_MEMBER;
    int32_t pageNum; // from 1
    int32_t count;   // members on a page

    void layout(Wire& w) override;
};
struct UnityDepotMemberReceVo : ReceiveVo {
    int32_t action = 0, result = 0;
    int32_t pageNum = 0;
    int32_t totalCount = 0, curCount = 0; // members in all, and on this page
    std::vector<platform::Ref<config::UnityDepotMemberVo>> members;

    void layout(Wire& w) override;
};

struct UnityStoreSendVo : SendVo {
    static constexpr int32_t UNITY_STORE_ITEMLIST = 1;
    static constexpr int32_t UNITY_STORE_BUYITEM = 3;
    static constexpr int32_t UNITY_STORE_MANAGE = 5; // param1: 1 closes the shop, 0 opens it

    explicit UnityStoreSendVo(int32_t action = 0) : SendVo(Protocol::MSG_UNITY_STORE), action(action) {}
    int32_t action;
    int32_t itemType = 0; // the entry to buy
    uint32_t param1 = 0, param2 = 0, param3 = 0;

    void layout(Wire& w) override;
};
struct UnityStoreReceVo : ReceiveVo {
    static constexpr uint32_t UNITY_STORE_ITEMLIST = 2; // param1: not 0 while the shop is closed
    // param1: the hero's contribution, param2: the guild's supplies; the entry with what is left.
    static constexpr uint32_t UNITY_STORE_BUYITEM = 4;
    static constexpr uint32_t UNITY_STORE_MANAGE = 5; // param1 as of the list

    int32_t action = 0, result = 0;
    Checked<platform::Ref<config::UnityStoreItemVo>> items;
    uint32_t param1 = 0, param2 = 0, param3 = 0;

    void layout(Wire& w) override;
};

// A guild skill, and what its next level costs.
struct UnityMeritVo : platform::Object {
    uint32_t type = 0, level = 0;
    uint32_t unNeedProff = 0; // contribution
    uint32_t unNeedGood = 0;  // supplies
};
// Its actions are UnityActionType::REQUEST_UNITY_MEIRT_INFO and _UPLEV; the latter names one skill.
struct UnityMeritSendVo : SendVo {
    explicit UnityMeritSendVo(uint32_t action = 0) : SendVo(Protocol::MSG_UINTY_MERIT), action(action) {}
    uint32_t action;
    uint32_t result = 0;
    uint32_t sNum = 0; // 1 with a skill
    uint32_t param1 = 0;
    uint32_t type = 0, level = 0, unNeedProff = 0, unNeedGood = 0;

    void layout(Wire& w) override;
};
struct UnityMeritReceiveVo : ReceiveVo {
    uint32_t action = 0; // one more than that of the request
    uint32_t result = 0;
    uint32_t param1 = 0; // supplies that are left
    std::vector<platform::Ref<UnityMeritVo>> unityMeritVos;

    void layout(Wire& w) override;
};

// A member's escort cart is attacked.
struct UnityHelpVo : ReceiveVo {
    uint32_t idUser = 0;
    uint32_t nLev = 0, nLookface = 0;
    uint32_t carId = 0;
    uint32_t type = 0, nParam1 = 0, nParam2 = 0;
    uint32_t startTime = 0;        // when it came, by the millisecond clock; the handler notes it here
    Checked<std::string> strArray; // the member's name

    void layout(Wire& w) override;
};

struct UnityLandVo : platform::Object {
    int32_t mapId = 0;
    int32_t unityId = 0; // who holds it
    std::string unityName;
    int32_t unityLevel = 0;
    int32_t landLife = 0; // percent

    // Its row in the static table, or null.
    config::UnityLandStaticVo* getStaticVo() const;
    std::string getMapName() const;
};
struct UnityLandReceVo : ReceiveVo {
    std::vector<platform::Ref<UnityLandVo>> lands;

    void layout(Wire& w) override;
};

struct UnityActivityAction {
    static constexpr uint32_t REQUEST_ACTIVITY_INFO = 1;
    static constexpr uint32_t START_ACTIVITY = 2;
    static constexpr uint32_t JION_ACTIVITY = 3;
    static constexpr uint32_t LEAVE_ACTIVITY = 4;
};
struct UnityActivityInfoSendVo : SendVo, UnityActivityAction {
    explicit UnityActivityInfoSendVo(int32_t action = 0, int32_t activityType = 0)
        : SendVo(Protocol::MSG_UNITY_ACTIVITY_INFO), action(action), activityType(activityType) {}
    int32_t action, result = 0;
    int32_t activityType;

    void layout(Wire& w) override;
};
struct UnityActivityInfoReceVo : ReceiveVo, UnityActivityAction {
    uint32_t action = 0, result = 0;
    uint32_t activityType = 0; // that which runs, from 1
    uint32_t endSecond = 0;    // server time
    // Of each activity from the first on, in the answer to REQUEST_ACTIVITY_INFO.
    std::vector<platform::Ref<config::UnityActivityAmountVo>> amounts;

    void layout(Wire& w) override;
};
// The state of the guild's activities derives from this.
struct UnityActivityCount {
    inline static int32_t type = 0; // how many activities the last answer offers
};

} // namespace net

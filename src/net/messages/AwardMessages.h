// Awards: for top-ups, for gift codes and for time online, and the money tree.
#pragma once

#include "config/ItemRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"
#include "platform/data/Ids.h"

namespace net {

struct RechAwardSendVo : SendVo {
    // Lists. param1: the page from 1, param2: awards on it.
    static constexpr int32_t REQUEST_FIRSTRECH = 1;
    static constexpr int32_t REQUEST_DAYRECH = 3;
    static constexpr int32_t REQUEST_INTIMERECH = 7;
    static constexpr int32_t REQUEST_FIRSTRECHGUIDE = 9;
    static constexpr int32_t GETRECHAWARD = 5; // param1: the award

    RechAwardSendVo(int32_t action = 0, int32_t param1 = 0, int32_t param2 = 0)
        : SendVo(Protocol::MSG_RECHAWARD), action(action), param1(param1), param2(param2) {}
    int32_t action, param1, param2;

    void layout(Wire& w) override;
};
struct RechAwardVo : platform::Object {
    int32_t id = 0;
    int32_t type = 0;
    int32_t payValue = 0; // the top-up that it needs
    int32_t awardNum = 0;
    int32_t startTime = 0, endTime = 0;       // in seconds since 1970
    int32_t hasGetCount = 0, canGetCount = 0; // how often it was taken, and can be now
    int32_t hasPoint = 0;                     // gathered towards it
    int32_t coins = 0, tikets = 0, cash = 0, exp = 0;
    std::vector<platform::Ref<config::ItemVo>> items; // at most 8
};
struct RechAwardReceiveVo : ReceiveVo {
    // One more than the request.
    static constexpr int32_t FIRST_RECH_RECE = 2;
    static constexpr int32_t DAY_RECH_RECE = 4;
    static constexpr int32_t GETAWARD_RESULT = 6;
    static constexpr int32_t TIME_RECH_RECE = 8;
    static constexpr int32_t FIRST_RECH_GUIDE_RECE = 10;

    int32_t action = 0;
    int32_t result = 0; // 1: the award was refused
    int32_t page = 0;
    int32_t totalNum = 0; // awards in the whole list
    int32_t param1 = 0;   // the award that was taken
    std::vector<platform::Ref<RechAwardVo>> activityArr;

    void layout(Wire& w) override;
};

struct NewCardSendVo : SendVo {
    explicit NewCardSendVo(std::string code = "") : SendVo(Protocol::MSG_NEWCARD), codeStr(std::move(code)) {}
    uint32_t type = 1, id = 0, cardType = 1;
    std::string codeStr; // as the player typed it

    void layout(Wire& w) override;
};
struct NewCardReceiveVo : ReceiveVo {
    uint32_t wrongType = 0; // 2000 success, or what was wrong
    uint32_t id = 0, account = 0;
    std::string codeStr;

    void layout(Wire& w) override;
};

struct AwardItemVo {
    uint32_t level = 0; // the step of an award for time online
    uint32_t id = 0;    // the item's type, 0 for an empty place
    int32_t num = 0;
    int32_t bind = 0;
};
// What gift codes bring.
struct NewCardAwardReceiveVo : ReceiveVo {
    int32_t action = 0; // 2
    int32_t state = 0;
    uint32_t param1 = 0;
    std::vector<AwardItemVo> itemVec;

    void layout(Wire& w) override;
};
// What may be won by being online, by steps.
struct OnlineAwardVo {
    int32_t level = 0;
    uint32_t minute = 0;
    std::vector<AwardItemVo> itemVec; // always ten
};
struct OnlineReceiveVo : ReceiveVo {
    int32_t action = 0; // 1
    uint32_t param1 = 0, param2 = 0;
    std::vector<OnlineAwardVo> awardVec;

    void layout(Wire& w) override;
};
// What is given for being online.
struct SysAwrdReceiveVo : ReceiveVo {
    int32_t action = 0; // 1
    uint32_t param1 = 0, param2 = 0;
    std::vector<AwardItemVo> awradVec;

    void layout(Wire& w) override;
};

// The money tree is asked with a PlayerSmallActionSendVo whose `protocol` is MSG_COINS_TREE. Each answer
// follows its request.
struct CoinsTreeActionType {
    static constexpr uint32_t GET_EXP_LEVEL = 1;        // the tree's owner
    static constexpr uint32_t GET_EXP_LEVEL_RESULT = 2; // owner, experience, level
    static constexpr uint32_t GET_SELF_INFO = 3;
    // Waterings and shakes today, fruit level, when the tree can be watered again.
    static constexpr uint32_t GET_SELF_INFO_RESULT = 4;
    static constexpr uint32_t GET_FRIEND_WATERING_INFO = 5;
    static constexpr uint32_t GET_FRIEND_WATERING_INFO_RESULT = 6; // friends whose trees were watered today
    static constexpr uint32_t GET_GROWTH_HISTORY = 7;              // owner, page from 1, rows; brings records
    static constexpr uint32_t GET_COINS = 8;                       // how many shakes
    static constexpr uint32_t GET_COINS_RESULT = 9;
    static constexpr uint32_t WATERING = 10;        // owner, or 0 for all friends
    static constexpr uint32_t WATERING_RESULT = 11; // the same
    static constexpr uint32_t GET_FRUIT = 12;
    static constexpr uint32_t GET_FRUIT_RESULT = 13;
};

// Who has watered a tree. Pages after the first add to the records.
struct CoinsTreeRecordVo {
    uint32_t id = 0;
    uint32_t time = 0; // in seconds since 1970
    uint32_t userId = 0;
    std::string userName;
    uint32_t addExp = 0;
};
struct CoinsTreeRecordReceiveVo : platform::Object {
    uint32_t id = 0; // the tree's owner
    std::string name;
    uint32_t total = 0;
    uint32_t currentPage = 0;
    std::vector<CoinsTreeRecordVo> record;
    platform::Ids list; // those of the last page
};
struct CoinsTreeRecordReceive : RecordVo<CoinsTreeRecordReceiveVo> {
    void layout(Wire& w) override;
};
// The money tree's data derives from this.
struct CoinsTreeRecords {
    inline static platform::Ref<CoinsTreeRecordReceiveVo> recordReceiveVo; // null until a page has come
};

} // namespace net

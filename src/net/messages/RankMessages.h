// Rankings, the hero's place in them, and the ranking activities.
#pragma once

#include "config/FeatureRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// The lists, and what each puts into an entry beside names and ids.
struct RankReceive {
    static constexpr int32_t RANK_LEVEL = 2;  // level, prop2: experience
    static constexpr int32_t RANK_SCORE = 9;  // prop2: power
    static constexpr int32_t RANK_PET = 10;   // prop1: power, prop2: the card, propName: its name, id: owner
    static constexpr int32_t RANK_MOUNT = 11; // the same for a mount
    static constexpr int32_t RANK_UNITY = 23; // propName: the guild, level, prop1: power
    static constexpr int32_t RANK_EQUIP = 24; // level: the owner's id, prop1: score
    static constexpr int32_t RANK_THIS_DREAM = 25; // prop1: battles, prop2: highest monster, id: score
    static constexpr int32_t RANK_LAST_DREAM = 26; // the same of the last period
    // In answers only.
    static constexpr int32_t RANK_OWN_DREAM = 102; // the first entry's id is the hero's score
    static constexpr int32_t RANK_OWN = 104; // page: the list; param1: the hero's place, param2: his figure
};

struct RankSendVo : SendVo {
    RankSendVo(int32_t action = 0, int32_t page = 0)
        : SendVo(Protocol::MSG_TOPLIST), action(action), page(page) {}
    int32_t action;   // a list; 101 asks for the hero's figures in the dream lists, 103 for his place in one
    int32_t type = 0; // not sent
    int32_t page;     // from 1
    int32_t param1 = 0;
    int32_t param2 = 0; // entries on a page

    void layout(Wire& w) override;
};
struct RankReceiveVo : ReceiveVo {
    int32_t action = 0;
    int32_t page = 0;
    int32_t type = 0;    // the hero's place from 0, 9999 for none; of RANK_OWN: which figure param2 is
    uint32_t param1 = 0; // entries in the whole list
    uint32_t param2 = 0;
    Checked<platform::Ref<config::RankVo>> rankArr;

    void layout(Wire& w) override;
};

// More about one place of a list: of a guild its level and its power.
struct RankExtend {
    uint32_t action = 0, result = 0;
    uint32_t type = 0; // the list
    uint32_t rank = 0; // from 1
    Checked<uint32_t> params;

protected:
    void payload(Wire& w);
};
struct RankExtendSendVo : SendVo, RankExtend {
    RankExtendSendVo() : SendVo(Protocol::MSG_RANKEXTEND) {}
    void layout(Wire& w) override { payload(w); }
};
struct RankExtendReceiveVo : ReceiveVo, RankExtend {
    void layout(Wire& w) override { payload(w); }
};

struct RankActivitySendVo : SendVo {
    static constexpr int32_t MSG_QUERY_RANKACTIVITY = 1;

    RankActivitySendVo() : SendVo(Protocol::MSG_QUERY_RANK_ACTIVITY) {}
    int32_t action = MSG_QUERY_RANKACTIVITY, result = 0;

    void layout(Wire& w) override;
};
// Moments are seconds since 1970.
struct RankActivityReveCellVo {
    int32_t activityType = 0; // key of its static table
    int32_t startTime = 0, endTime = 0;
};
struct RankActivityReceVo : ReceiveVo {
    static constexpr int32_t MSG_RECE_LIST = 2;

    int32_t action = 0, result = 0;
    std::vector<RankActivityReveCellVo> cell;

    void layout(Wire& w) override;
};

struct RankActivityDetailSendVo : SendVo {
    static constexpr int32_t MSG_QUERY_DEATIL = 1;

    explicit RankActivityDetailSendVo(int32_t activityType = 0)
        : SendVo(Protocol::MSG_QUERY_RANK_ACTIVITY_DETAIL), activityType(activityType) {}
    int32_t action = MSG_QUERY_DEATIL, result = 0;
    int32_t activityType;

    void layout(Wire& w) override;
};
struct RankActivityDetailReceVo : ReceiveVo {
    static constexpr int32_t MSG_RECE_DETAIL = 2;

    int32_t action = 0, result = 0;
    int32_t activityType = 0;
    int32_t beginTimeSecond = 0, endTimeSecond = 0;
    std::vector<std::string> cell; // the names of the first ten

    void layout(Wire& w) override;
};

} // namespace net

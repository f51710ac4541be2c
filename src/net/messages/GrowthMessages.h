// How the hero grows: skill books, which lie in the slots of his skills, and ascension.
#pragma once

#include "config/SkillRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

struct CheatsSendVo : SendVo {
    // Lists, without parameters. All others have five.
    static constexpr int32_t QUERY_SLOTS = 1;
    static constexpr int32_t QUERY_CHEATSLIST = 2;
    static constexpr int32_t USE_CHEATS = 3;     // skill, slot from 1, book
    static constexpr int32_t UNUSE_CHEATS = 5;   // skill, slot
    static constexpr int32_t LEARN_CHEATS = 7;   // the book's kind
    static constexpr int32_t UPLEVEL_CHEATS = 9; // the same

    CheatsSendVo(int32_t action = 0, std::vector<int32_t> params = {})
        : SendVo(Protocol::MSG_SKILL_CHEATS_OPERATE), action(action), params(std::move(params)) {}
    int32_t action;
    std::vector<int32_t> params; // filled up with zeros

    void layout(Wire& w) override;
};
struct CheatsOperateReceVo : ReceiveVo {
    static constexpr int32_t RECE_USE_CHEATS = 4;
    static constexpr int32_t RECE_UNUSE_CHEATS = 6;
    static constexpr int32_t RECE_LEARN_CHEATS = 8;
    static constexpr int32_t RECE_UPLEVEL_CHEATS = 10;

    int32_t action = 0;
    int32_t result = 0; // 0 is success
    std::vector<uint32_t> params;

    void layout(Wire& w) override;
};

struct CheatsSlotReceVo : ReceiveVo {
    static constexpr int32_t SLOT_ALL = 1;
    static constexpr int32_t SLOT_ONE = 2; // only skills that have changed

    struct Skill {
        int32_t id = 0;
        std::vector<platform::Ref<config::CheatsSlotVo>> slots; // always eight
    };
    int32_t action = 0;
    std::vector<Skill> slots; // of each skill; the last one counts

    void layout(Wire& w) override;
};
struct CheatsInfoReceVo : ReceiveVo {
    static constexpr int32_t CHEATS_LIST = 1; // in several messages
    static constexpr int32_t CHEATS_END = 2;
    static constexpr int32_t CHEATS_UPDATE = 3;

    int32_t action = 0;
    std::vector<platform::Ref<config::CheatsInfoVo>> infos;

    void layout(Wire& w) override;
};

// A player's ascension.
struct FlyRoleVo : ReceiveVo {
    uint32_t userId = 0;
    uint32_t order = 0;
    uint32_t level = 0; // within the order, once it was handled
    uint32_t bless = 0; // gathered towards the next level

    void layout(Wire& w) override;
};

// A blessing, and what became of it.
struct FlyLun {
    uint32_t sAction = 0;
    uint32_t sResult = 0; // 0 is success
    uint32_t nParam1 = 0, nParam2 = 0, nParam3 = 0;

protected:
    void payload(Wire& w);
};
struct FlyLunSendVo : SendVo, FlyLun {
    static constexpr uint32_t REQ_FLY_EXP = 1; // paid with experience
    static constexpr uint32_t REQ_FLY_ITEM = 3;

    explicit FlyLunSendVo(uint32_t action = 0) : SendVo(Protocol::MSG_FLY_LUN) { sAction = action; }
    void layout(Wire& w) override { payload(w); }
};
struct FlyLunReceVo : ReceiveVo, FlyLun {
    static constexpr uint32_t REC_FLY_EXP = 2;
    static constexpr uint32_t REC_FLY_ITEM = 4;

    void layout(Wire& w) override { payload(w); }
};

} // namespace net

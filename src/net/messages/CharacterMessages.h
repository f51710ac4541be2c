// Who somebody is: the hero's own record, the record of everybody who comes into view, another player's
// details, and changes of single attributes.
#pragma once

#include "config/RoleRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"
#include "platform/core/Callback.h"

namespace net {

// Which tasks are done, ever and today, as the hero's record says. The task store derives from this.
struct TaskMasks {
    inline static uint32_t taskMaskLow = 0, taskMaskHi = 0;
    inline static uint32_t dayMaskLow = 0, dayMaskHi = 0;
    inline static uint32_t dayMask2Low = 0, dayMask2Hi = 0;
};

// Loads the player's own settings, once the hero is known.
inline platform::Callback<> initLocalStorage;

// The hero's record, with which the game begins.
struct UserInfoReceive : RecordVo<config::PlayerVo> {
    uint32_t taskMaskHi = 0, taskMaskLow = 0;
    uint32_t dayMaskHi = 0, dayMaskLow = 0;
    uint32_t dayMask2Low = 0, dayMask2Hi = 0;

    void layout(Wire& w) override;
};

// What a change of attributes is about. Most are numbers of the role's record; the others belong to the
// hero's features.
struct UserAttType {
    enum : uint32_t {
        PROFFER = 8, // what the hero has done for his guild
        COINS = 101,
        TICKET = 103, // gift money
        CASH = 104,   // ingots
        PK = 106,
        LEVEL = 107,
        EXP = 108,
        HP = 112,
        MP = 113,
        MAX_HP = 115,
        MAX_MP = 116,
        ATTACK_POWER = 118,
        DEFENSE_POWER = 120,
        HIT_POWER = 122,
        DODGE = 123,
        CRIT = 124,
        DEFENSE_CRIT = 125,
        SCORE = 172,
        TASK_MASK_LOW = 174,
        TASK_MASK_HI = 175,
        DAY_MASK_LOW = 176,
        DAY_MASK_HI = 177, // also the state of the VIP's daily gift
        CREATE_DATE = 196, // of the role, in seconds since 1970
        VIP = 207,
        VIP_LEVEL_GIFT = 236,
        REBOUND = 254,
        HP_BAG = 280, // the reservoirs of health and mana
        MAX_HP_BAG = 281,
        MP_BAG = 282,
        MAX_MP_BAG = 283,
        RECHARGE_VIP = 284,
        DAY_VIP = 285,
        CITY_WAR_VALUE = 402, // honour
        CITY_HOLDER = 415,    // guild that held the city
        POWER = 500,
        WEAPON = 600,
        ADD_ATTACK_POWER = 1001,
        ADD_DEFENSE_POWER = 1002,
        ADD_SKILL_POWER = 1003,
        ADD_EXP_POWER = 1004,
        MOUNT_LOOK = 1005,
        PET_LOOK = 1006,
        STRENGTHEN_COOL_DOWN = 1009,
        CAR_BLOOD = 1011, // of the hero's escort cart
        MAX_CAR_BLOOD = 1012,
        MONSTER_UNITY = 1013, // guild of a monster
        UNITY_LEVEL = 1014,
        MENTOR_SCORE = 1015,
        MAX_MENTOR_SCORE = 1016,
        BOTTLE_EXP = 1017,
        MAX_BOTTLE_EXP = 1018,
        STORE_SCORE = 1019, // points of the mall
        EXP_GAINED = 1020,
        JEWELRY_SCORE = 1021,
        EXP_LOST = 1022,
    };
};

// Changes of one role's attributes. The event comes once for each, always with this same object: who keeps
// something copies it.
struct UserAttVo : ReceiveVo {
    struct Attribute {
        uint32_t type = 0, value = 0;
    };

    int32_t id = 0;
    uint32_t action = 0;  // 0 a change, 1 a first value
    uint32_t attType = 0; // the attribute told now: one of UserAttType
    uint32_t attValue = 0;
    std::vector<Attribute> attributes;

    void layout(Wire& w) override;
};

struct RoleExtendReceVo : ReceiveVo {
    static constexpr uint32_t SYNC_USERDATA_TYPE_MARRY =
        1; // `nTargetid` is the mate of `nUserid`, the text his name

    uint32_t sAction = 0;
    uint32_t sResult = 0;
    uint32_t nUserid = 0, nTargetid = 0;
    uint32_t nParam1 = 0, nParam2 = 0, nParam3 = 0, nParam4 = 0, nParam5 = 0;
    Checked<std::string> nStrs;

    void layout(Wire& w) override;
};

// Somebody comes into view: a player, a monster, a pet or a cart. Texts that the server left out are empty.
struct PlayerInfoReceiveVo : ReceiveVo {
    int32_t id = 0, face = 0, level = 0, mapId = 0;
    int32_t tileX = 0, tileY = 0, dir = 0;
    int32_t createEffectType = 0;
    int32_t sex = 0, job = 0;
    int32_t hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    int32_t power = 0;
    int32_t pk = 0, pkModel = 0;
    int32_t param1 = 0;
    int32_t type = 0;    // of a monster or an NPC, in its static table
    int32_t param3 = 0;  // guild
    int32_t ownerid = 0; // of a pet or a cart
    int32_t param5 = 0;  // rank in the guild
    int32_t param6 = 0;  // team
    int32_t param7 = 0;  // the team's leader
    int32_t param8 = 0;
    int32_t weapon = 0, mountType = 0;
    int32_t param11 = 0; // a costume that is shown, when above 2
    int32_t param12 = 0;
    std::string name, feel;
    std::string unityName; // "#*#": none

    void layout(Wire& w) override;
};

// Another player's details, with his 15 pieces of equipment.
struct PlayerDetailReceive : RecordVo<config::PlayerDetailVo> {
    void layout(Wire& w) override;
};

} // namespace net

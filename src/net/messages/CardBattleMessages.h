// Battles of pet cards against bosses that players meet and share, and the kalpa, a trial to which the hero
// invites others. What is asked of the first goes out as PetCardSendVo.
#pragma once

#include "net/Message.h"
#include "net/Protocol.h"
#include "platform/core/Callback.h"

namespace net {

// A card of one side.
struct PokerFightVo {
    uint32_t id = 0, type = 0;
    uint32_t level = 0, star = 0;
    uint32_t magicType = 0, magicLevel = 0;
};
// One side of a battle.
struct PokerFightReceVo : platform::Object {
    static constexpr uint32_t ROLETYPE_ATK = 1;
    static constexpr uint32_t ROLETYPE_DEF = 2;

    uint32_t userId = 0;
    std::string userName;
    uint32_t id = 0, type = 0; // the main card
    uint32_t star = 0, level = 0;
    uint32_t hp = 0, atk = 0, def = 0;
    uint32_t role = 0;
    PokerFightVo poker; // the main card, once create() was called
    std::vector<PokerFightVo> subs;

    void create();
};
// Both sides. The events follow each other, the attacker's first.
struct PokerFightReceive : ReceiveVo {
    platform::Ref<PokerFightReceVo> attacker = platform::make<PokerFightReceVo>();
    platform::Ref<PokerFightReceVo> defender = platform::make<PokerFightReceVo>();

    void layout(Wire& w) override;
};
// Empties the store of card battles, before the sides of a new one are told.
inline platform::Callback<> clearPokerDream;

// A step of the battle. Sides are named by their main card; changes of health have a sign.
struct PokerStepVo : platform::Object {
    // In `action`.
    static constexpr int32_t STEP = 1;
    static constexpr int32_t PLAY = 2; // all steps are there

    // In `effect`; any other is an attack.
    static constexpr int32_t TOXIC_HURT = 5;
    static constexpr int32_t REBOUND_HURT = 6;
    static constexpr int32_t HP_RETURN = 11;
    static constexpr int32_t ADDBUFF = 100; // param 2 shows it
    static constexpr int32_t DELBUFF = 101;
    static constexpr int32_t START = 102; // of a bout
    static constexpr int32_t END = 103;   // of a bout
    static constexpr int32_t FINISH = 104;
    static constexpr int32_t PROP = 105; // a side's strength

    int32_t action = STEP;
    int32_t effect = 0, param = 0;
    int32_t data1 = 0, data2 = 0, data3 = 0, data4 = 0, data5 = 0;

    // What the data mean, by effect. An attack is made by `card` and changes the other side's health.
    struct Both {
        int32_t attacker, defender;
    };
    int32_t card() const { return effect == TOXIC_HURT ? data2 : data1; }
    int32_t healthChange() const { return effect == HP_RETURN ? data2 : data3; }
    int32_t skill() const { return effect == HP_RETURN ? data3 : effect == ADDBUFF ? data5 : data4; }
    int32_t buff() const { return data2; }        // ADDBUFF, DELBUFF
    int32_t attack() const { return data2; }      // PROP
    int32_t defence() const { return data3; }     // PROP
    Both cards() const { return {data2, data3}; } // START
    Both health() const { return effect == FINISH ? Both{data1, data2} : Both{data4, data5}; }
    int32_t bouts() const { return data5; } // FINISH
};
struct PokerStepReceive : ReceiveVo {
    int32_t action = PokerStepVo::STEP;
    std::vector<platform::Ref<PokerStepVo>> steps;

    void layout(Wire& w) override;
};

struct PokerBossVo : platform::Object {
    uint32_t idAward = 0;
    uint32_t idDiscoverer = 0; // who met it
    uint32_t idBossType = 0;   // its card type
    uint32_t unLev = 0;
    uint32_t unLeftHP = 0, unMaxHp = 0;
    uint32_t unUserCount = 0;    // who fought it
    uint32_t unEscape_Kill = 0;  // seconds until it escapes
    uint32_t unAward_DAMAGE = 0; // the player's damage; of an award, the seconds left to claim it
    uint32_t unAwardMoney = 0, unAwardExp = 0;
    std::string szMeetName, szBossName;
};
// `sAction` is that of the request. 3: a fight's result. 5 and 6: bosses to fight and awards; nParam1 is 2
// when the list is complete. 7: how many of both wait. 8: the event's name and time. 9: the hero's fights.
struct PokerBossReceVo : ReceiveVo {
    uint32_t sAction = 0;
    uint32_t sResult = 0; // 0 is success
    uint32_t nParam1 = 0, nParam2 = 0, nParam3 = 0;
    std::string szName;
    Checked<platform::Ref<PokerBossVo>> vos;

    uint32_t waitingFights() const { return nParam1; } // 7
    uint32_t waitingAwards() const { return nParam2; }
    uint32_t startTime() const { return nParam1; } // 8
    uint32_t endTime() const { return nParam2; }
    uint32_t fightsLeft() const { return nParam1; } // 9
    uint32_t mostFights() const { return nParam2; }

    void layout(Wire& w) override;
};

// Players who can be invited, to a card battle or to a kalpa.
struct PokerInviteVo : platform::Object {
    uint32_t idUser = 0, nLookface = 0;
    uint32_t onLine = 0, nLev = 0, nWarScore = 0;
    std::string szName;
};
struct PokerInviteReceVo : ReceiveVo {
    uint32_t sAction = 0, sResult = 0; // as of the request
    uint32_t nParam1 = 0;              // 1 with players, 2 when the list is complete
    uint32_t nParam2 = 0;
    std::vector<platform::Ref<PokerInviteVo>> vos;

    void layout(Wire& w) override;
};

struct KaplaInviteSendVo : SendVo {
    static constexpr int32_t REQUEST_INVITE_HELP = 1;

    explicit KaplaInviteSendVo(std::vector<int32_t> players = {})
        : SendVo(Protocol::MSG_KAPLA_INVITE), params(std::move(players)) {}
    int32_t action = REQUEST_INVITE_HELP, result = 0;
    int32_t data1 = 0, data2 = 0, data3 = 0, data4 = 0, data5 = 0;
    std::vector<int32_t> params;

    void layout(Wire& w) override;
};
// Somebody invites the hero.
struct KaplaInviteReceVo : ReceiveVo {
    static constexpr uint32_t MSG_INVITE_RECE = 1001;

    uint32_t sAction = 0, sResult = 0;
    uint32_t nData1 = 0, nData2 = 0, nData3 = 0, nData4 = 0, nData5 = 0;
    std::string szName;
    Checked<uint32_t> nParams;

    void layout(Wire& w) override;
};

struct KaplaReceiveVo : ReceiveVo {
    static constexpr uint32_t ETROUBLE_PASS_STATE_CREATE = 1;
    static constexpr uint32_t ETROUBLE_PASS_STATE_ENTER = 2; // breaking the formation
    static constexpr uint32_t ETROUBLE_PASS_STATE_FIGHT = 3;
    static constexpr uint32_t ETROUBLE_PASS_STATE_AWARD = 4;
    static constexpr uint32_t ETROUBLE_PASS_STATE_FAIL = 5;

    uint32_t state = 0;
    std::string szName; // the owner
    // 0 the owner, 2 his order of ascension, 4 and 5 statues broken and in all, 6 to 8 what the aura adds to
    // attack, defence and health, 9 how many may be invited, 10 what the boss has more (in 1/100 %), 11 to 16
    // what the skills cost.
    Checked<uint32_t> params;

    void layout(Wire& w) override;
};

} // namespace net

// Pet cards. One request serves them, the card battles and the invitations to a kalpa; cards are answered
// here, the others by CardBattleMessages.
#pragma once

#include "config/StaticRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// `camp` of a card's type. Those above 10 are vice cards.
struct PetCardType {
    static constexpr uint32_t PET_CARD_CAMP_MAGIC = 1; // main cards
    static constexpr uint32_t PET_CARD_CAMP_GOD = 11;
    static constexpr uint32_t PET_CARD_CAMP_EARTH = 12;
    static constexpr uint32_t PET_CARD_CAMP_HUMAN = 13;
};

// What requests and their answers share.
struct PetCardOperation {
    int32_t action = 0;
    int32_t result = 0; // 0 is success
    int32_t data1 = 0, data2 = 0, data3 = 0, data4 = 0, data5 = 0;
    Checked<int32_t> params;

protected:
    void payload(Wire& w);
};

struct PetCardSendVo : SendVo, PetCardOperation {
    // Lists, at login.
    static constexpr int32_t REQUEST_MAINCARDLIST = 1;
    static constexpr int32_t REQUEST_OTHERCARDSLIST = 2;
    static constexpr int32_t REQUEST_TEAM_INDEX = 14;
    static constexpr int32_t REQUEST_MYCARDS = 119; // every type that the player has had

    // Cards at work. data1 is the card, unless told otherwise.
    static constexpr int32_t REQUEST_MAINCARDWORK = 101;
    static constexpr int32_t REQUEST_OTHERCARDWORK = 103; // data2: the position
    static constexpr int32_t REQUEST_MAINCARDREST = 105;  // no data
    static constexpr int32_t REQUEST_OTHERCARDREST = 107; // data1: the position
    static constexpr int32_t REQUEST_UPLEVBYCARD = 109;   // params: the cards to feed
    static constexpr int32_t REQUEST_UPSTARBYCARD = 111;  // params: the cards to use up
    static constexpr int32_t REQUEST_UPSTARBYITEM = 113;
    static constexpr int32_t REQUEST_SELLCARD = 115;
    static constexpr int32_t REQUEST_CHANGECARD = 117;       // data2, data3: the new and the present position
    static constexpr int32_t REQUEST_CHANGE_TEAMINDEX = 135; // data1: the team

    // The lottery, and pearls. A pearl's value is its card type * 100 + its level.
    static constexpr int32_t REQUEST_LOTTERY_DRAW = 121; // data1: the tier, data2: 1 for ten draws
    static constexpr int32_t REQUEST_LOTTERY_INFO = 123;
    static constexpr int32_t REQUEST_SMELTBEAD = 127;
    static constexpr int32_t REQUEST_EMBEDBEAD = 129;   // data2: the pearl in the bag
    static constexpr int32_t REQUEST_TAKEOUTBEAD = 131; // params: the pearls' values
    static constexpr int32_t REQUEST_BEADUPLEV = 133;   // data1: the pearl in the bag

    // Card battles.
    static constexpr int32_t REQUEST_POKER_FIGHT = 3; // data1: the boss's type, data2: who found it
    static constexpr int32_t REQUEST_POKER_AWARD = 4; // data1: the award
    static constexpr int32_t REQUEST_POKER_FIGHTLIST = 5;
    static constexpr int32_t REQUEST_POKER_AWARDLIST = 6;
    static constexpr int32_t REQUEST_POKER_BUBBLE = 7; // what waits
    static constexpr int32_t REQUEST_POKER_ACTIVE = 8; // when they take place
    static constexpr int32_t REQUSET_POKER_FIGHTCOUNT = 9;
    static constexpr int32_t REQUEST_POKER_ADDFIGHT = 10; // data1: the boss's type, params: players to help
    static constexpr int32_t REQUEST_POKER_FRIENDLIST = 11;
    static constexpr int32_t REQUEST_POKER_UNITYLIST = 12;
    static constexpr int32_t REQUEST_POKER_FIGHTCOUNTADD = 13; // data1: how many to buy
    static constexpr int32_t REQUEST_GIVEBOSS = 16;            // meet a new one
    static constexpr int32_t REQUEST_POKER_EXPLAIN = 125;

    // Whom the hero may invite to a kalpa.
    static constexpr int32_t REQUEST_KAPLA_FRIENDLIST = 17;
    static constexpr int32_t REQUEST_KAPLA_UNITYLIST = 18;

    PetCardSendVo(int32_t action = 0, int32_t data1 = 0, int32_t data2 = 0, int32_t data3 = 0)
        : SendVo(Protocol::MSG_PETCARD_OPERATE) {
        this->action = action;
        this->data1 = data1;
        this->data2 = data2;
        this->data3 = data3;
    }
    void layout(Wire& w) override;
};

struct PetCardOperateReceVo : ReceiveVo, PetCardOperation {
    static constexpr int32_t MSG_TEAM_INDEX = 15; // data1: the team, 0 to 2
    // From here on, one more than the request; data as there.
    static constexpr int32_t MSG_MAINCARDWORK = 102;
    static constexpr int32_t MSG_OTHERCARDWORK = 104;
    static constexpr int32_t MSG_MAINCARDREST = 106;
    static constexpr int32_t MSG_OTHERCARDREST = 108;
    static constexpr int32_t MSG_UPLEVBYCARD = 110;
    static constexpr int32_t MSG_UPSTARBYCARD = 112;
    static constexpr int32_t MSG_UPSTARBYITEM = 114;
    static constexpr int32_t MSG_SELLCARD = 116;
    static constexpr int32_t MSG_CHANGECARD = 118;   // data2, data3: the positions that change
    static constexpr int32_t MSG_MYCARDS = 120;      // data1: 1, params: the types
    static constexpr int32_t MSG_LOTTERY_DRAW = 122; // params: the cards drawn
    // data1: free draws left in the first tier, data2: a day's, data3 to 5: when each tier is free again.
    static constexpr int32_t MSG_LOTTERY_INFO = 124;
    static constexpr int32_t MSG_DREAM_EXPLAIN = 126; // params: the bosses' types
    static constexpr int32_t MSG_RETURN_SMELTBEAD = 128;
    static constexpr int32_t MSG_RETURN_EMBEDBEAD = 130;
    static constexpr int32_t MSG_RETURN_TAKEOUTBEAD = 132;
    static constexpr int32_t MSG_RETURN_BEADUPLEV = 134;

    void layout(Wire& w) override;
};

// A card that the player owns.
struct PetCardVo : platform::Object {
    // Types that are offered first for levelling up.
    static constexpr int32_t PEACH3 = 4001;
    static constexpr int32_t PEACH6 = 4002;
    static constexpr int32_t PEACH9 = 4003;

    int32_t cardId = 0;
    int32_t cardType = 0;
    int32_t position = 0; // where it works: 0 nowhere, 1 as main card, team * 10 + place as vice card
    int32_t star = 0, level = 0, skillLevel = 0, exp = 0;
    int32_t hp = 0, mp = 0, att = 0, def = 0;
    int32_t param1 = 0;                         // % 100: the level of the pearl that it melts into
    int32_t param2 = 0, param3 = 0, param4 = 0; // places for pearls: 0 closed, 1 empty, or the pearl's value
    int32_t param5 = 0;

    // Its type's row, or null.
    config::PokerTypeCfgVo* getStaticInfo() const;
    // Stars above those that its type reaches by itself.
    int32_t getImmortalLev() const;
};
struct PetCardListReceVo : ReceiveVo {
    // Lists come in several messages, then their end.
    static constexpr int32_t MSG_MAINCARDLIST = 1;
    static constexpr int32_t MSG_MAINCARDEND = 2;
    static constexpr int32_t MSG_OTHERCARDLIST = 3;
    static constexpr int32_t MSG_OTHERCARDEND = 4;
    static constexpr int32_t MSG_ADDCARD = 5;
    static constexpr int32_t MSG_UPDATECARD = 6;
    static constexpr int32_t MSG_DELETECARD = 7; // userId: the card
    static constexpr int32_t MSG_LOTTERYCARD = 122;

    int32_t action = 0, result = 0;
    int32_t userId = 0;
    std::vector<platform::Ref<PetCardVo>> cards;

    void layout(Wire& w) override;
};

} // namespace net

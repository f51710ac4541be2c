// The numbers on the red badges: unread mails, unclaimed rewards, remaining fights. A feature sets its
// counter, and the badges with that key update themselves.
//
//     MsgInfoItems::getInstance().setMsgNum(MsgInfoItems::INFO_SOCIAL_MAIL, unread);
#pragma once

#include "platform/core/Signal.h"
#include "stores/Store.h"

#include <cstdint>
#include <map>

namespace stores {

class MsgInfoItems : public Store {
public:
    // The keys. Those with MAIN in their name, PRIZE and RECHARGE_AWARD stand for a group: their counter is
    // the number of non-zero counters in the group, and is computed here.
    enum Key : int32_t {
        INFO_TASK = 1,
        INFO_EQUIP,
        INFO_CHALLENGE_MAIN,
        INFO_CHALLENGE_LRM, // story dungeon
        INFO_CHALLENGE_NTG, // dice board
        INFO_CHALLENGE_TZB, // ranking challenge
        INFO_CHALLENGE_XML, // demon record
        INFO_UNITY_MAIN,
        INFO_UNITY_CY, // requests to join the guild
        INFO_UNITY_LM, // requests for an alliance
        INFO_SOCIAL_MAIN,
        INFO_SOCIAL_TEAM,
        INFO_SOCIAL_MAIL,
        INFO_STORE,
        INFO_ACTIVITY_MAIN,
        INFO_ACTIVITY_DAY,
        INFO_ACTIVITY_WORLDBOSS,
        INFO_PRIZE,
        INFO_PRIZE_YQS,  // money tree
        INFO_PRIZE_QD,   // sign-in
        INFO_PRIZE_LINE, // time online
        INFO_CHAT_MAIN,
        INFO_CHAT_PRI,
        INFO_CHAT_TEAM,
        INFO_CHAT_UNITY,
        INFO_CHALLENGE_XMY, // card dream: fights and rewards
        INFO_DREAMBOSS_FIGHT,
        INFO_DREAMBOSS_AWARD,
        INFO_MENTOR_INVITE,
        INFO_RECHARGE_ONE,
        INFO_RECHARGE_TWO,
        INFO_RECHARGE_THERE,
        INFO_RECHARGE_FOURE,
        INFO_RECHARGE_AWARD,
        INFO_MAIL_NORMAL,
        INFO_MAIL_VIP,
        INFO_QUIZ_MASTRIGHT,
        INFO_QUIZ_DOUBLESCORE,
        INFO_POSTBAR_PERSONAL,
        INFO_CHALLENGE_DRFB, // rooms for three
    };

    static MsgInfoItems& getInstance() { return theStore<MsgInfoItems>(); }

    // Ignored while the hero's level is too low for the feature that the number belongs to.
    void setMsgNum(int32_t key, int32_t count);
    int32_t getMsgNum(int32_t key) const; // 0 when it was never set
    // Sets all counters to 0, which removes the badges.
    void dispose() override;

    // Called with a key after its counter was set.
    inline static platform::Signal<int32_t> changed;

private:
    std::map<int32_t, int32_t> counts_;
};

} // namespace stores

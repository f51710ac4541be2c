// Bonds between players: masters and their disciples, and couples.
#pragma once

#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

// Asks for a page of a list.
struct MentorPage : SendVo {
    int32_t action;
    int32_t count; // entries on a page
    int32_t page;  // from 1

    void layout(Wire& w) override;

protected:
    MentorPage(uint32_t protocol, int32_t action, int32_t page, int32_t count)
        : SendVo(protocol), action(action), count(count), page(page) {}
};

// The hero's own masters and disciples.
struct MentorSendVo : MentorPage {
    static constexpr int32_t REQUEST_MENTORSHIP = 1;
    static constexpr int32_t REQUEST_SHIPINVITE = 5; // who has applied or invited

    explicit MentorSendVo(int32_t action = 0, int32_t page = 0, int32_t count = 0)
        : MentorPage(Protocol::MSG_MENTOR_SHIP, action, page, count) {}
};
struct MentorShipVo : platform::Object {
    int32_t teacherId = 0, studentId = 0;
    // Of the other player.
    int32_t level = 0, sex = 0;
    int32_t score = 0; // combat power
    std::string name;
    int32_t statu = 0; // 1 applied, 2 invited, 3 in force, 4 expelled, 5 left, 6 graduated
};
struct MentorReceVo : ReceiveVo {
    static constexpr int32_t MSG_RECESHIP = 3;
    static constexpr int32_t MSG_RECEINVITE = 6;

    int32_t action = 0;
    int32_t count = 0, page = 0, totalCount = 0;
    int32_t inviteCount = 0;   // applications and invitations
    int32_t beMasterCount = 0; // disciples who have graduated
    int32_t fbMaxCount = 0;    // entries into the mentorship dungeon
    std::vector<platform::Ref<MentorShipVo>> ships;

    void layout(Wire& w) override;
};

// Players who look for a disciple or a master.
struct MentorListSendVo : MentorPage {
    static constexpr int32_t REQUEST_TEACHERS = 1;
    static constexpr int32_t REQUEST_STUDENTS = 5;

    explicit MentorListSendVo(int32_t action = 0, int32_t page = 0, int32_t count = 0)
        : MentorPage(Protocol::MSG_MENTOR_LIST, action, page, count) {}
};
struct MentorListVo : platform::Object {
    int32_t id = 0;
    int32_t level = 0, isOnline = 0, sex = 0;
    int32_t data = 0;      // combat power
    int32_t leaveTime = 0; // last seen, in seconds since 1970
    int32_t unityId = 0;   // guild
    std::string name, unityName;
};
struct MentorListReceVo : ReceiveVo {
    static constexpr int32_t MSG_TEACHERRECE = 3;
    static constexpr int32_t MSG_STUDENTRECE = 7;

    int32_t action = 0;
    int32_t count = 0, page = 0, totalCount = 0;
    int32_t inviteCount = 0; // above 0 when the hero is in the list
    std::vector<platform::Ref<MentorListVo>> users;

    void layout(Wire& w) override;
};

// What became of something that the hero did about a master or a disciple.
struct MentorOperateReceVo : ReceiveVo {
    static constexpr int32_t APPLYMASTER = 1;
    static constexpr int32_t AGREEAPPLY = 2;
    static constexpr int32_t REFUSEAPPLY = 3;
    static constexpr int32_t CANCELAPPLY = 4;
    static constexpr int32_t INVITE = 5;
    static constexpr int32_t AGREEINVITE = 6;
    static constexpr int32_t REFUSEINVITE = 7;
    static constexpr int32_t CANCELINVITE = 8;
    static constexpr int32_t FIRE = 9;
    static constexpr int32_t REBEL = 10;
    static constexpr int32_t GRADUATE = 11;
    static constexpr int32_t REGISTERMASTER = 12;
    static constexpr int32_t REGISTERDISCIPLE = 13;
    static constexpr int32_t UNREGISTERMASTER = 14;
    static constexpr int32_t UNREGISTERDISCIPLE = 15;

    int32_t action = 0;
    int32_t result = 0; // 1 success

    void layout(Wire& w) override;
};

struct MarryOpert {
    uint32_t sAction = 0;
    uint32_t sResult = 0; // 0 success, or the number of a hint
    uint32_t nUserid = 0, nTargetid = 0;
    uint32_t nParam1 = 0, nParam2 = 0, nParam3 = 0, nParam4 = 0, nParam5 = 0;

protected:
    void payload(Wire& w);
};
// A proposal is answered with MarryOpertReceVo::ACTION_INVITE_ACK: nTargetid as it came, nParam1: 1 yes, 0
// no, nParam2: the gift.
struct MarryOpertSendVo : SendVo, MarryOpert {
    static constexpr uint32_t ACTION_MARRY_QUERY = 4;
    static constexpr uint32_t ACTION_MARRY_CLOSE = 5;      // nTargetid: the spouse
    static constexpr uint32_t ACIION_MARRY_SKILLUPLEV = 6; // nParam1: the skill, nParam2: 1
    static constexpr uint32_t ACTION_MARRY_SAMLLMONEY = 7;

    explicit MarryOpertSendVo(uint32_t action = 0) : SendVo(Protocol::MSG_MARRY_OPEART) { sAction = action; }
    void layout(Wire& w) override { payload(w); }
};
struct MarryOpertReceVo : ReceiveVo, MarryOpert {
    static constexpr uint32_t ACTION_INVITE_REQ = 1; // text: who proposes, nParam1: the gift
    static constexpr uint32_t ACTION_INVITE_ACK = 2; // text: who answers, nParam1: 0 for no
    static constexpr uint32_t ACTION_MARRY_RESULT = 3;
    static constexpr uint32_t ACTION_MARRY_CLOSE = 5;
    // nParams: the skill, its level, what the next one needs of intimacy and coins; the intimacy that is
    // left.
    static constexpr uint32_t ACTION_MAGIC_UPLEV = 6;

    Checked<std::string> nStrs;

    void layout(Wire& w) override;
};

// One of the couple, or one of its skills.
struct MarryInfoVo {
    // Of a player: intimacy and its maximum, player id, sex, level, combat power, map, whether he is online,
    // when he was last seen. Of a skill: id, level, what the next one needs of intimacy and coins.
    uint32_t nParan1 = 0, nParan2 = 0, nParan3 = 0, nParan4 = 0, nParan5 = 0, nParan6 = 0, nParan7 = 0;
    uint32_t nParan8 = 0, nParan9 = 0;
    std::string szName;
};
struct MarryInfoReceVo : ReceiveVo {
    static constexpr uint32_t TYPE_MARRY = 1; // the hero and the spouse; nParam1: when they married
    static constexpr uint32_t TYPE_SKILL = 2;

    uint32_t nType = 0;
    uint32_t nParam1 = 0, nParam2 = 0;
    uint32_t unCount = 0;
    Checked<MarryInfoVo> vos;

    void layout(Wire& w) override;
};

} // namespace net

// The signals through which the answers of the social features reach the open pages.
#pragma once

#include "modules/social/SocialNetAction.h"
#include "platform/core/Signal.h"

namespace net {
struct MailListReceiveVo;
}

namespace modules::social {

struct SocialLinkManage {
    inline static platform::Signal<> updateTeamInfo;
    inline static platform::Signal<int32_t> updateFriendList; // a group of contacts has changed; 0 for any
    inline static platform::Signal<> findPlayerRes;
    inline static platform::Signal<> updateMateInfo;        // the couple's records have arrived
    inline static platform::Signal<> updateSkillInfo;       // the couple's skills have arrived
    inline static platform::Signal<int32_t> updateRankInfo; // rows or own values of this kind of ranking
};

// Every page gets the news of both mailboxes, and compares the box with its own.
struct MailLinks {
    inline static platform::Signal<Mailbox, const net::MailListReceiveVo&> updateMailList;
    inline static platform::Signal<Mailbox> receMailDetail;         // a whole mail is in the store
    inline static platform::Signal<Mailbox, int32_t> delMailResult; // with the mail's id
    inline static platform::Signal<Mailbox> delAllMail;
    inline static platform::Signal<Mailbox> newMail; // the server has one that no list has shown yet
    inline static platform::Signal<Mailbox, bool> sendMailResult; // whether the mail went out
};

// The lists of the mentorship pages.
enum class MentorList : uint8_t { ships, invites, teachers, students };

struct MentorShipManager {
    inline static platform::Signal<MentorList, int32_t> updateList; // this page of a list has arrived
    inline static platform::Signal<MentorList> operateList;         // a list has to be requested again
    inline static platform::Signal<> updateInfo;                    // the hero's points or counters
};

struct ExpBottleManager {
    inline static platform::Signal<> updateBottleExp; // the experience bottle holds another amount
};

} // namespace modules::social

// The signals through which news of the marriage and the VIP mailbox reach the open pages.
#pragma once

#include "platform/core/Signal.h"

namespace net {
struct MailReceiveVo;
}

namespace modules::social {

struct SocialLinkManage {
    inline static platform::Signal<> updateMateInfo;  // the couple's records have arrived
    inline static platform::Signal<> updateSkillInfo; // the couple's skills have arrived
    inline static platform::Signal<const net::MailReceiveVo&> updataVipMail;
};

struct ExpBottleManager {
    inline static platform::Signal<> updateBottleExp; // the experience bottle holds another amount
};

} // namespace modules::social

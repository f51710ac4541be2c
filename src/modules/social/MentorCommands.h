// The scripts of the mentorship, and the commands for its lists and results.
#pragma once

#include <cstdint>

namespace framework {
class Application;
}

namespace modules::social {

// The operations of SocialNetAction::mentorOperate.
struct MentorOperateActionType {
    enum : int32_t {
        GETMASTER = 1211,
        ACCEPTAPPLY,
        REFUSEAPPLY,
        GETDISCIPLE,
        ACCEPTINVITE,
        REFUSEINVITE,
        REMOVEDISCIPLE,
        REMOVEMASTER,
        REGISTERRANK,
        CANCELREGISTER,
        REPORTGROW = 1222,
        SUREGIVEEXP,
        CANCELAPPLY = 1226,
        CANCELINVITE,
        ENTERMENTORFB,
        GIVEEXP,
    };
    // The arguments of REGISTERRANK and CANCELREGISTER.
    static constexpr int32_t REGISTERMASTER = 1, REGISTERDISCIPLE = 2;
};

void addMentorCommands(framework::Application& application);

} // namespace modules::social

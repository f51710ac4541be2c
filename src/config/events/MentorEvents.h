// Masters and pupils.
#pragma once

#include "framework/Event.h"

namespace net {
struct MentorListReceVo;
struct MentorOperateReceVo;
struct MentorReceVo;
} // namespace net
namespace platform {
// Declared with class, while the net types use struct; keep the keyword equal to the definition's,
// because some compilers warn about a mismatch.
class DisplayObject;
}

namespace config {

using framework::Event;

// The three replies have three different payload types, so a handler for one does not fit another.
struct MentorEvents {
    static constexpr Event<net::MentorReceVo> MSG_MENTORSHIP{"msg_mentorship"};
    static constexpr Event<net::MentorListReceVo> MSG_MENTORLIST{"msg_mentorlist"};
    static constexpr Event<net::MentorOperateReceVo> MSG_OPERATERESULT{"msg_operateresult"};
    // The view that asks.
    static constexpr Event<platform::DisplayObject> MENTOR_OPEN_EXPPAGE{"mentor_open_exppage"};
};

} // namespace config

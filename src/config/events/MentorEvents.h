// Masters and pupils.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct MentorEvents {
    static constexpr std::string_view MSG_MENTORSHIP = "msg_mentorship";       // MentorReceVo
    static constexpr std::string_view MSG_MENTORLIST = "msg_mentorlist";       // MentorListReceVo
    static constexpr std::string_view MSG_OPERATERESULT = "msg_operateresult"; // MentorOperateReceVo
    // The view that asks (a display object).
    static constexpr std::string_view MENTOR_OPEN_EXPPAGE = "mentor_open_exppage";
};

} // namespace config

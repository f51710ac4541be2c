// Mail: lists, single letters and results.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct MailEvent {
    static constexpr std::string_view MAIL_LIST_RECEIVE = "mail_list_receive"; // MailListReceiveVo
    static constexpr std::string_view MAIL_LIST_UPDATE = "mail_list_update";   // MailListReceiveVo
    static constexpr std::string_view MAIL_INFO_ACTION = "mail_info_action";   // MailReceiveVo
    static constexpr std::string_view MAIL_SENDRESULT = "mail_sendresult";     // MailReceiveVo
    static constexpr std::string_view MAIL_DETAIL = "mail_detail";             // MailReceiveVo
    static constexpr std::string_view MAIL_DELETERESULT = "mail_deleteresult"; // MailReceiveVo
    static constexpr std::string_view MAIL_NOTIFYNEW = "mail_notifynew";       // MailReceiveVo
    static constexpr std::string_view MAIL_DELETEALL = "mail_deleteall";
    // The chosen addressee (FriendVo with id and name).
    static constexpr std::string_view SELECTED_SENDFRIEND = "selected_sendFriend";
};

} // namespace config

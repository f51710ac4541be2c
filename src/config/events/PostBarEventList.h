// The forum: its window, its pages and its messages.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct PostBarEventList {
    static constexpr std::string_view POSTBAR_DISPLAY = "postbar_display";
    // Id of the page; its index or type (default 0).
    static constexpr std::string_view SHOW_PAGE = "show_page";
    static constexpr std::string_view POSTBAR_CLOSE = "postbar_close";
    static constexpr std::string_view MSG_POSTBAR_KEY = "msg_postbar_key";           // PostBarKeyReceVo
    static constexpr std::string_view MSG_POSTBAR_USERINFO = "msg_postbar_userinfo"; // PostBarLoginReceVo
    static constexpr std::string_view MSG_SECTIONLIST = "msg_sectionlist";           // SectionReceVo
    static constexpr std::string_view MSG_POSTLIST = "msg_postlist";                 // PostReceVo
    static constexpr std::string_view MSG_REPLYLIST = "msg_replylist";               // PostbarReplyReceVo
    static constexpr std::string_view MSG_TIPSLIT = "msg_tipslit";                   // PostbarTipsReceVo
    static constexpr std::string_view MSG_SENDMSGRESULT = "msg_sendmsgresult";       // PostbarSendMsgReceVo
    static constexpr std::string_view MSG_RECHRESULT = "msg_rechresult";             // PostbarRechReceVo
};

} // namespace config

// The forum: its window, its pages and its messages.
#pragma once

#include "framework/Event.h"

namespace net {
struct PostBarKeyReceVo;
struct PostBarLoginReceVo;
struct PostReceVo;
struct PostbarRechReceVo;
struct PostbarReplyReceVo;
struct PostbarSendMsgReceVo;
struct PostbarTipsReceVo;
struct SectionReceVo;
} // namespace net

namespace config {

using framework::Event;

// The names that begin with MSG_ carry a net record. The other three steer the window and carry
// plain numbers or nothing.
struct PostBarEventList {
    static constexpr Event<> POSTBAR_DISPLAY{"postbar_display"};
    // Both arguments are int32_t, so swapping them compiles. The page goes first, and the meaning
    // of the second depends on it.
    static constexpr Event<int32_t, int32_t> SHOW_PAGE{"show_page"}; // page; its index or type
    static constexpr Event<> POSTBAR_CLOSE{"postbar_close"};
    // From here down each of the eight messages has a payload type of its own, so a handler
    // belongs to exactly one of them.
    static constexpr Event<net::PostBarKeyReceVo> MSG_POSTBAR_KEY{"msg_postbar_key"};
    // The payload is the login record, although the name speaks of user info.
    static constexpr Event<net::PostBarLoginReceVo> MSG_POSTBAR_USERINFO{"msg_postbar_userinfo"};
    static constexpr Event<net::SectionReceVo> MSG_SECTIONLIST{"msg_sectionlist"};
    static constexpr Event<net::PostReceVo> MSG_POSTLIST{"msg_postlist"};
    static constexpr Event<net::PostbarReplyReceVo> MSG_REPLYLIST{"msg_replylist"};
    static constexpr Event<net::PostbarTipsReceVo> MSG_TIPSLIT{"msg_tipslit"};
    static constexpr Event<net::PostbarSendMsgReceVo> MSG_SENDMSGRESULT{"msg_sendmsgresult"};
    static constexpr Event<net::PostbarRechReceVo> MSG_RECHRESULT{"msg_rechresult"};
};

} // namespace config

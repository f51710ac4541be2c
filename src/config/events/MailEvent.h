// Mail: lists, single letters and results.
#pragma once

#include "framework/Event.h"

namespace net {
struct MailListReceiveVo;
struct MailReceiveVo;
} // namespace net

namespace config {

using framework::Event;

struct FriendVo;

struct MailEvent {
    static constexpr Event<net::MailListReceiveVo> MAIL_LIST_RECEIVE{"mail_list_receive"};
    // Has the same payload type as MAIL_LIST_RECEIVE, so the type does not show which of the two a
    // handler is serving.
    static constexpr Event<net::MailListReceiveVo> MAIL_LIST_UPDATE{"mail_list_update"};
    // From here to MAIL_NOTIFYNEW five events share MailReceiveVo. Only the choice of event
    // separates them, and a handler attached to the wrong one still compiles.
    static constexpr Event<net::MailReceiveVo> MAIL_INFO_ACTION{"mail_info_action"};
    static constexpr Event<net::MailReceiveVo> MAIL_SENDRESULT{"mail_sendresult"};
    static constexpr Event<net::MailReceiveVo> MAIL_DETAIL{"mail_detail"};
    static constexpr Event<net::MailReceiveVo> MAIL_DELETERESULT{"mail_deleteresult"};
    static constexpr Event<net::MailReceiveVo> MAIL_NOTIFYNEW{"mail_notifynew"};
    // Unlike MAIL_DELETERESULT it brings no record, so a listener has to find the state of the
    // mail elsewhere.
    static constexpr Event<> MAIL_DELETEALL{"mail_deleteall"};
    // The addressee, with id and name.
    static constexpr Event<FriendVo> SELECTED_SENDFRIEND{"selected_sendFriend"};
};

} // namespace config

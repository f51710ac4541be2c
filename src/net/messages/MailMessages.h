// Mail, in the ordinary and in the VIP mailbox.
#pragma once

#include "config/FeatureRecords.h"
#include "config/ItemRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

namespace net {

struct MailListSendVo : SendVo {
    static constexpr int32_t MSGMAILLIST_ACTION_QUERY_LIST = 1;
    static constexpr int32_t MSGMAILLIST_ACTION_QUERY_LIST_VIP = 3;

    MailListSendVo(int32_t action = 0, int32_t pageNum = 1, int32_t pageCount = 1)
        : SendVo(Protocol::MSG_MAILLIST), action(action), pageNum(pageNum), pageCount(pageCount) {}
    int32_t action;
    int32_t pageNum;   // from 1
    int32_t pageCount; // mails on a page

    void layout(Wire& w) override;
};
struct MailListReceiveVo : ReceiveVo {
    static constexpr int32_t SGMAILLIST_ACTION_RETURN_LIST = 2;
    static constexpr int32_t SGMAILLIST_ACTION_RETURN_VIPLIST = 4;

    int32_t action = 0;
    int32_t pageNum = 0;
    int32_t totalCount = 0; // mails in the whole box
    int32_t unReadNum = 0;
    std::vector<platform::Ref<config::MailVo>> mails; // without text and attachments
    std::vector<int32_t> ids;                         // theirs, in the same order

    void layout(Wire& w) override;
};

// What is done to mails: asked for, and answered under the same code.
struct MailActionType {
    static constexpr int32_t MAILSEND = 1;
    static constexpr int32_t MAILDETAIL = 3;
    static constexpr int32_t MAILDELETE = 4;
    static constexpr int32_t MAILDELETEALL = 20;
    static constexpr int32_t MAILSEND_VIP = 30;
    static constexpr int32_t MAILDETAIL_VIP = 31;
    static constexpr int32_t MAILDELETEALL_VIP = 32;
    static constexpr int32_t MAILDELETE_VIP = 33;
    static constexpr int32_t MAILGETATTACHMENT_VIP = 34;
};
struct MailSendVo : SendVo, MailActionType {
    static constexpr int32_t MAILGETATTACHMENT = 5;

    MailSendVo(int32_t action = 0, int32_t mailId = 0)
        : SendVo(Protocol::MSG_MAIL), action(action), mailId(mailId) {}
    int32_t action;
    int32_t mailId;
    // Of a new mail.
    int32_t targetId = 0;
    std::string targetName, subject, context;

    void layout(Wire& w) override;
};
// How a request ended stands in the mail's type and status.
struct MailReceiveVo : ReceiveVo, MailActionType {
    static constexpr int32_t MAILNOTIFYNEW = 8;
    static constexpr int32_t MAILGETATTACHMENT = 10;
    static constexpr int32_t MAILNOTIFYNEW_VIP = 36;

    int32_t action = 0;
    platform::Ref<config::MailVo> mail = platform::make<config::MailVo>();

    void layout(Wire& w) override;
};

} // namespace net

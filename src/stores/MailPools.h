// The mails that the client has seen, in the ordinary and the VIP mailbox.
#pragma once

#include "config/FeatureRecords.h"
#include "stores/RecordList.h"
#include "stores/Store.h"

namespace stores {

using config::MailVo;

class MailPools {
public:
    // A mailbox. VIP is also the `mailType` of its mails; all other types go to the inbox.
    enum Box : int32_t { INBOX = 0, VIP = 5 };
    static Box boxOf(const MailVo& mail) { return mail.mailType == VIP ? VIP : INBOX; }

    static MailPools& getInstance() { return theStore<MailPools>(); }

    int32_t simpleNum = 0, vipNum = 0;               // unread mails in each box
    int32_t curSelectedId = 0, curSelectedIdVip = 0; // 0 for none

    const Ids& getIds(int32_t box) const { return (box == VIP ? vip_ : inbox_).ids(); }
    MailVo* getMailById(int32_t id) const { return inbox_.has(id) ? inbox_.get(id) : vip_.get(id); }

    // Both count the mail's money and experience as attachments. A full mail gets them as its first items,
    // and replaces its summary. A summary of a mail that is already listed is ignored.
    void addMail(Ref<MailVo> mail, int32_t box);
    void addSimpleMail(Ref<MailVo> mail, int32_t box);

    void removeMailById(int32_t id);
    void removeSimpleMail(int32_t box); // keeps the full mails; clears both selections
    void removeAll(int32_t box) { mailsOf(box).clear(); }
    // When the mail page closes. Keeps the unread counts, which the badges show.
    void clear();

private:
    using Mails = RecordList<MailVo, &MailVo::mailID>;
    Mails& mailsOf(int32_t box) { return box == VIP ? vip_ : inbox_; }

    Mails inbox_, vip_;
};

} // namespace stores

/*
 * Builds the tabs of both mailboxes; whether the VIP pair is shown is settled once, in
 * construct(). A reply travels from the inbox through the callback of inboxTab() to
 * showSendPage(), which selects the writing tab of the same box and gives its page the mail.
 */
#include "modules/social/views/MailPage.h"

#include "modules/social/MailLogic.h"
#include "modules/social/views/Pages.h"

namespace modules::social {

void MailPage::construct() {
    using stores::MsgInfoItems;
    UiPage::construct();
    const bool vip = MailLogic::isOpenVipMail();
    tabs_ = addSideTabs(
        *this, {pictureTab(inboxTab(Mailbox::normal), "inboxTab", "MailTabNormal1", "MailTabDown1",
                           MsgInfoItems::INFO_MAIL_NORMAL),
                pictureTab(tab<SendPage>("", Mailbox::normal), "writeTab", "MailTabNormal2", "MailTabDown2"),
                pictureTab(inboxTab(Mailbox::vip), "vipInboxTab", "MailTabNormal3", "MailTabDown3",
                           MsgInfoItems::INFO_MAIL_VIP)
                    .shownIf(vip),
                pictureTab(tab<SendPage>("", Mailbox::vip), "vipWriteTab", "MailTabNormal4", "MailTabDown4")
                    .shownIf(vip)});
}

Tab MailPage::inboxTab(Mailbox box) {
    const auto reply = [this, box](const config::MailVo& mail) { showSendPage(box).doReply(mail); };
    return {"", [box, reply](const Area& area) { return makeInboxPage(area, box, reply); }};
}

SendPage& MailPage::showSendPage(Mailbox box) {
    // Positions, counted from 0, in the list in construct(); a change there must be made here too.
    // The tab is selected first because currentPage() is then cast to SendPage, which is valid
    // only for these two.
    constexpr uint32_t writeTab = 1, vipWriteTab = 3;
    tabs_->setSelectIndex(box == Mailbox::vip ? vipWriteTab : writeTab);
    return static_cast<SendPage&>(*tabs_->currentPage());
}

} // namespace modules::social

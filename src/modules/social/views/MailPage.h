// The mail tab: an inbox and a page for writing, and the same two for the VIP mailbox.
#pragma once

#include "modules/social/views/SendPage.h"

namespace modules::social {

class MailPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void selectMailFriend(const std::string& name) { showSendPage(Mailbox::normal).selectMailFriend(name); }

private:
    Tab inboxTab(Mailbox box);
    SendPage& showSendPage(Mailbox box);

    Ref<FreeTabView> tabs_;
};

} // namespace modules::social

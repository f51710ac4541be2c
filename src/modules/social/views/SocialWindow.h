// The full-screen window with the tabs for team, friends, mentorship, mail and rankings.
#pragma once

#include "modules/social/views/SocialView.h"

namespace modules::social {

class SocialWindow final : public TabWindow {
public:
    static constexpr std::string_view NAME = "SocialWindow";

    SocialWindow();
    void construct() override;
    // Also forgets the mails and the rankings, so that the next opening shows them as they are then.
    void dispose(bool flag = false) override;

    void showFindPlayer();
    // Turns to the page for writing a mail, and enters the recipient.
    void selectMailFriend(const std::string& name);

private:
    Ref<UiPage> findPlayer_;
};

} // namespace modules::social

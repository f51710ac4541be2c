// The window that lists the players who have added the hero as a friend.
#pragma once

#include "modules/social/views/SocialView.h"

namespace modules::social {

class InviteWindow final : public CustomWindow {
public:
    static constexpr std::string_view NAME = "InviteWindow";

    InviteWindow() : CustomWindow("好友添加信息", Layout("social", "invites").stageShare()) {}
    void construct() override;

    void showInvites();

private:
    // The action gets the id of the selected player.
    Ref<UiButton> addButton(const char* label, std::function<void(int32_t)> action);
    void dropInvitation(int32_t playerId);

    Ref<ScrollList> list_;
    platform::Clock::Timer closeCheck_ = 0;
};

} // namespace modules::social

// The invitations that guilds have sent to the hero.
#pragma once

#include "modules/guild/views/UnityView.h"

namespace modules::guild {

class UnityInviteWindow : public PopUp, public IShowsScene {
public:
    using Manager = NormalWindowManager;
    static constexpr std::string_view NAME = "UnityInviteWindow";

    UnityInviteWindow() : PopUp("加入帮派邀请", stageShare(0.7, 0.6)) {}
    void construct() override;

    void updateData() { list_->setData(unityStore().inviteJoinUnityData); }

private:
    Ref<ScrollList> list_;
};

} // namespace modules::guild

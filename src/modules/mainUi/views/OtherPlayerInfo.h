// The panel of the selected role. Below it stand a monster's skills, or after a tap a player's social
// buttons.
#pragma once

#include "widgets/PlayerInfo.h"
#include "widgets/View.h"

namespace modules::mainUi {

class OtherPlayerInfo final : public UiPage {
public:
    void construct() override;

    // 0 hides the panel. The hero's own id is ignored.
    void select(int32_t roleId);
    // Shows the role's values again, if it is the selected one.
    void refresh(int32_t roleId);
    // The social buttons stay right of the team's list, which ends here.
    void setTeamEnd(double x);

private:
    void toggleSocialButtons();
    void placeSocialButtons();

    int32_t roleId_ = 0;
    double teamEnd_ = 0;
    Ref<PlayerInfo> portrait_;
    Ref<Image> face_;
    Ref<MarkupLabel> name_;
    std::string nameMarkup_;
    Ref<UiPage> socialButtons_, skills_;
};

} // namespace modules::mainUi

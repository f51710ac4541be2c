// The top of the screen in a duel: both fighters' bars, and the remaining seconds between them.
#pragma once

#include "modules/map/EctypeInfo.h"
#include "widgets/PlayerInfo.h"
#include "widgets/View.h"

namespace modules::mainUi {

class ChallengeInfo final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void setOtherId(int32_t roleId);
    void updatePlayerInfo(int32_t roleId);

private:
    void updateEctype();

    int32_t otherId_ = 0; // 0 until the opponent is known
    Ref<PlayerInfo> own_, other_;
    Ref<map::Countdown> countdown_;
};

} // namespace modules::mainUi

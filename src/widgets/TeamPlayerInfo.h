// A team member's cell in the list on the main screen. Its data is the member's role id.
#pragma once

#include "ui/UiItem.h"
#include "widgets/PlayerInfo.h"

namespace widgets {

class TeamPlayerInfo : public ui::UiItem {
public:
    void initUi() override;

    void setIsLeader(bool flag) { flag_->setVisible(flag); }
    void setPlayerName(std::string_view name);
    void updateLevel(uint32_t level) { panel_->setLevel(level); }
    // A maximum of 0 gives an empty bar.
    void updateHp(double hp, double maxHp) { panel_->setBar1Progress(maxHp > 0 ? hp / maxHp : 0); }
    void updateMp(double mp, double maxMp) { panel_->setBar2Progress(maxMp > 0 ? mp / maxMp : 0); }
    void updateStaus(int32_t isOnline) { panel_->setGrey(!isOnline); }

    void clear() override;
    double getWidth() const override { return panel_->getViewWidth(); }
    double getHeight() const override { return panel_->getViewHeight(); }

private:
    platform::Ref<PlayerInfo> panel_;
    platform::Ref<ui::UiLabel> name_;
    platform::Ref<platform::Picture> flag_;
};

} // namespace widgets

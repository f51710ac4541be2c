// The bar along the lower edge: the experience bar, and a toggle between the chat line and the main buttons.
#pragma once

#include "modules/mainUi/views/ChatInfo.h"
#include "modules/mainUi/views/MainButtons.h"
#include "widgets/BadgeButtons.h"

namespace modules::mainUi {

class BottomBar final : public UiPage {
public:
    void construct() override;
    double getWidth() const override { return background_->width(); }
    double getHeight() const override { return background_->height(); }

    // Follows the hero's experience and level.
    void refresh();
    void openMainButton();
    void appendChatInfo(Ref<stores::ChatOutputVo> line);
    const MainButtons& mainButtons() const { return *mainButtons_; }

private:
    void showButtons();
    void hideLater();
    void showChat();

    Ref<Picture> background_;
    Ref<UiSwitchIconButtonNum> toggle_;
    Ref<MainButtons> mainButtons_;
    Ref<ChatInfo> chatInfo_;
    Ref<UiProgressBar> expBar_;
    platform::Clock::Timer autoHide_ = 0;
};

} // namespace modules::mainUi

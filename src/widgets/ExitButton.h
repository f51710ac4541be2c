// The button that leaves a dungeon, with the time that is left on its lower edge.
#pragma once

#include "config/UiConfig.h"
#include "widgets/Buttons.h"

namespace widgets {

class ExitButton : public SkinButton {
public:
    explicit ExitButton(const std::string& style = std::string(config::UiConfig::MAIN_UI_SMALL));
    void construct() override;

    void setTime(uint32_t seconds);
    const platform::Rect& labelRect() const { return labelRect_; }
    void setTimeRect(const platform::Rect& area);
    ui::UiLabel& timeLabel() { return *timeLabel_; }

private:
    platform::Rect labelRect_;
    platform::Ref<ui::UiLabel> timeLabel_;
};

} // namespace widgets

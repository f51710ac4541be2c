// One icon that stands for all buffs of the hero: a new one while it blinks, else the one that ends first.
#pragma once

#include "modules/mainUi/views/BlinkingGlow.h"
#include "widgets/BuffIcon.h"

namespace modules::mainUi {

// Raises events::CHANGE when it appears or disappears.
class BuffInfo final : public BuffIcon {
public:
    void construct() override;
    double getWidth() const override { return size_.x; }
    double getHeight() const override { return size_.y; }
    // The open list of buffs follows the icon.
    void setX(double x) override;

private:
    void updateBuff(const config::BuffVo& buff);
    void showFirstToEnd();
    void announce(const framework::Event<Rect>& event);

    Point size_; // without the glow
    Ref<BlinkingGlow> glow_;
};

} // namespace modules::mainUi

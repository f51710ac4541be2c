// The item of the pending newcomer's gift, which blinks until the gift is taken.
#pragma once

#include "modules/mainUi/views/BlinkingGlow.h"
#include "widgets/ItemIcon.h"

namespace modules::mainUi {

class RefreshmanInfo final : public ItemIcon {
public:
    void construct() override;
    double getWidth() const override { return area().width; }
    double getHeight() const override { return area().height; }
    // The open gift window follows the icon.
    void setX(double x) override;

private:
    void updateRefreshmanGift();
    void announce(const framework::Event<Rect>& event);

    Ref<BlinkingGlow> glow_;
};

} // namespace modules::mainUi

// The hero's VIP level and points, the table of privileges, and the way to the gifts.
#pragma once

#include "modules/vip/views/VipGift.h"
#include "widgets/ProgressBars.h"

namespace modules::vip {

class VipWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "VipWindow";

    VipWindow() : NormalWindow("VIP") {}
    void construct() override;

    void updateVip();
    void updateGifts(GiftKind kind);

private:
    void addHeader(Area header);
    void addPrivileges(Area table);
    void openGifts(GiftKind kind);

    Ref<MarkupLabel> level_, hint_;
    Ref<YellowProgressBar> points_;
    Ref<VipGift> gifts_;
};

} // namespace modules::vip

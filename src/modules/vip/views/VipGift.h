// The list of the VIP gifts of one kind, each with its claim button. It lies over the VIP window.
#pragma once

#include "widgets/View.h"

namespace modules::vip {

enum class GiftKind { level, day };

class VipGift final : public NormalWindow {
public:
    explicit VipGift(GiftKind kind)
        : NormalWindow(kind == GiftKind::level ? "VIP礼包" : "每日福利"), kind_(kind) {}
    void construct() override;

    GiftKind kind() const { return kind_; }
    void updateGetState();

private:
    GiftKind kind_;
    Ref<ScrollList> list_;
};

} // namespace modules::vip

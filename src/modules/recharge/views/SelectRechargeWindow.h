// The window for paying with a prepaid card. It shows the choice of a payment method, or the card form.
#pragma once

#include "widgets/View.h"

namespace modules::recharge {

class SelectRechargeWindow final : public NormalWindow {
public:
    static constexpr std::string_view NAME = "SelectRechargeWindow";

    SelectRechargeWindow() : NormalWindow("充　值") {}
    void construct() override;

    void showRechargePage();
    void showRechargeDetail();

private:
    Ref<UiPage> page_;
};

} // namespace modules::recharge

// The packages of ingots that can be bought through the channel's payment.
#pragma once

#include "widgets/View.h"

namespace modules::recharge {

struct RechargeWindow final : NormalWindow {
    static constexpr std::string_view NAME = "RechargeWindow";

    RechargeWindow() : NormalWindow("充　值") {}
    void construct() override;
};

} // namespace modules::recharge

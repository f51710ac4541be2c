// The market's offers, of which the selected one can be bought as a whole.
#pragma once

#include "modules/consign/views/TradePage.h"

namespace modules::consign {

class BuyPage final : public TradePage {
public:
    using TradePage::TradePage;
    void construct() override;

    void showData(int32_t category) override;

private:
    void buy();
};

} // namespace modules::consign

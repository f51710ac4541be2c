// The hero's own offers, with the buttons to take one off sale, to renew one and to add one.
#pragma once

#include "modules/consign/views/TradePage.h"

namespace modules::consign {

class DoSellPane;

class SellPage final : public TradePage {
public:
    using TradePage::TradePage;
    void construct() override;

    void showData(int32_t category) override;
    void bagToCongign(const config::ItemVo& item);
    void clearSellPage();

private:
    void showButtons();
    void onOfferButton();
    void takeOff();

    Ref<UiButton> offerButton_, takeOff_;
    bool renews_ = true; // what the offer button says that it does
    WindowSlot<DoSellPane> pane_;
};

} // namespace modules::consign

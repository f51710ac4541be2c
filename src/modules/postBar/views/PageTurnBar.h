// The bar below a list: page numbers, a field for any page, and buttons for the previous and the next one.
#pragma once

#include "modules/postBar/views/PostBarPage.h"

namespace modules::postBar {

class PageTurnBar final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    // The bar never turns by itself: its owner calls this when the page has arrived.
    void updateNum(const Paging& paging);
    Callback<int32_t> changePageFun;
    // The left edge of the previous button.
    double buttonsX() const { return buttonsX_; }

private:
    Ref<UiButton> addNumber(int32_t page);
    void turnTo(int32_t page);

    Ref<UiPage> numbers_;
    int32_t count_ = 1, current_ = 1;
    double buttonsX_ = 0;
};

} // namespace modules::postBar

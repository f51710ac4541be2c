// The card lottery: three tiers side by side, and the box that makes each of them draw ten times.
#pragma once

#include "modules/petCard/views/LotteryItem.h"

namespace modules::petCard {

class LotteryPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    std::vector<Ref<LotteryItem>> tiers_;
};

} // namespace modules::petCard

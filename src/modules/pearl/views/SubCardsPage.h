// The pearl page: its three tabs at the left, and at the right the cards and pearls that they can use.
#pragma once

#include "modules/petCard/CardBag.h"
#include "widgets/FreeTabView.h"
#include "widgets/View.h"

namespace modules::pearl {

class SubCardsPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void refresh() override;
    void tabChanged();

    Ref<FreeTabView> tabs_;
    Ref<petCard::CardBag> cards_;
    Ref<petCard::DottedGrid> pearls_;
};

} // namespace modules::pearl

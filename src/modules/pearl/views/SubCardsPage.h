// The pearl page: its three tabs at the left, and at the right the cards and pearls that they can use.
#pragma once

#include "modules/petCard/CardBag.h"
#include "widgets/FreeTabView.h"
#include "widgets/View.h"

namespace modules::pearl {

class SubCardsPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void onStageChanged(bool onStage) override;
    void tabChanged();
    void updateCardItem();
    void updatePearlItem();

    Ref<FreeTabView> tabs_;
    Ref<petCard::CardBag> cards_;
    Ref<petCard::DottedGrid> pearls_;
};

} // namespace modules::pearl

// The strengthen page: the tabs for a level and a star at the left, and at the right the cards to choose
// from.
#pragma once

#include "modules/petCard/CardBag.h"
#include "widgets/FreeTabView.h"
#include "widgets/View.h"

namespace modules::petCard {

class StrengthenPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

    // Starts with an empty selection, for the tab that is shown.
    void reset();

private:
    void refresh() override;

    Ref<FreeTabView> tabs_;
    Ref<UiLabel> title_, info_;
    Ref<CardBag> bag_;
};

} // namespace modules::petCard

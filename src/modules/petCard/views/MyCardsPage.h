// The collection: every open card type by camp, bright once the hero has owned it.
#pragma once

#include "widgets/View.h"

namespace modules::petCard {

class MyCardsPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void updateCardList();

    Ref<UiTabTurnPages> camps_;
};

} // namespace modules::petCard

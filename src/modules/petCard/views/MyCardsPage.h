// The collection: every open card type by camp, bright once the hero has owned it.
#pragma once

#include "widgets/View.h"

namespace modules::petCard {

class MyCardsPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;

    Ref<UiTabTurnPages> camps_;
};

} // namespace modules::petCard

// The ranking activities: a card for each, with its deadline and prizes.
#pragma once

#include "widgets/View.h"

namespace modules::activity {

class RankPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void updateList();

    Ref<UiVScroll> scroll_;
};

} // namespace modules::activity

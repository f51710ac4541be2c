// The sale list as a grid over the hero's half of the role window. Sale mode lasts as long as the pane.
#pragma once

#include "widgets/ItemIcon.h"
#include "widgets/View.h"

namespace modules::bag {

class BatchSellPane : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

    void setData();
    // Gives the listed items back to the bag.
    void dispose(bool flag = false) override;

private:
    void addCells(const Area& room);

    std::vector<Ref<ItemIcon>> cells_;
    Ref<UiLabel> total_;
};

} // namespace modules::bag

// The online lottery's row of five cells. After a draw the new cells spin, and stop from left to right.
#pragma once

#include "widgets/View.h"

#include <deque>

namespace modules::hall {

class AwardItem;

class AwardBlock final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void updateData();
    void play();
    void onCellStopped();

    std::vector<AwardItem*> cells_; // children
    std::deque<AwardItem*> spinning_;
};

} // namespace modules::hall

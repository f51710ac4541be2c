// The card dream's ranking of this period or the last one, below the hero's own place and score.
#pragma once

#include "modules/social/RankTurnPages.h"
#include "widgets/View.h"

namespace modules::cardDream {

class DreamRankPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void showPeriod(int32_t kind);
    void showData(int32_t page);
    void showRoot();

    int32_t pageType_ = 0; // the ranking kind of the period that is shown
    Ref<UiLabel> ownRank_, ownScore_;
    Ref<UiButton> period_;
    Ref<social::RankTurnPages> list_;
};

} // namespace modules::cardDream

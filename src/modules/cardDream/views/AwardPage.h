// The card dream's list of defeated bosses whose awards the hero can claim.
#pragma once

#include "widgets/View.h"

namespace modules::cardDream {

class AwardPage final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;

    Ref<ScrollList> list_;
};

} // namespace modules::cardDream

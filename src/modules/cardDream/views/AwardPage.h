// The card dream's list of defeated bosses whose awards the hero can claim.
#pragma once

#include "widgets/View.h"

namespace modules::cardDream {

class AwardPage final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    Ref<ScrollList> list_;
};

} // namespace modules::cardDream

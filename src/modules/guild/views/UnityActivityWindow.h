// The page of the guild's own activities, with a card for each kind.
#pragma once

#include "widgets/Sections.h"

namespace modules::guild {

class UnityActivityWindow final : public UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void refresh();

    Ref<PagedGrid> cards_;
    size_t kinds_ = 0; // that are shown
};

} // namespace modules::guild

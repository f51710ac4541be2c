// The page of the guild's own activities, with a card for each kind.
#pragma once

#include "widgets/Sections.h"

namespace modules::guild {

class UnityActivityWindow final : public LivePage {
public:
    using LivePage::LivePage;
    void construct() override;

private:
    void refresh() override;

    Ref<PagedGrid> cards_;
    size_t kinds_ = 0; // that are shown
};

} // namespace modules::guild

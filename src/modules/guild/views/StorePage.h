// The guild's store, whose goods cost the buyer's contribution and the guild's supplies.
#pragma once

#include "modules/guild/views/BuildPage.h"

namespace modules::guild {

class StorePage : public BuildPage {
public:
    using BuildPage::BuildPage;
    void construct() override;

private:
    void refresh() override;

    Ref<PagedGrid> grid_;
    Ref<UiButton> open_, close_; // for those who manage the store
    Ref<MarkupLabel> status_;    // for all others
};

} // namespace modules::guild

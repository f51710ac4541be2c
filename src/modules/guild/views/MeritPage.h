// The guild's skills, which a member raises with his contribution and the guild's supplies.
#pragma once

#include "modules/guild/views/BuildPage.h"

namespace modules::guild {

class MeritPage : public BuildPage {
public:
    using BuildPage::BuildPage;
    void construct() override;

private:
    void refresh() override;

    Ref<UiVList> list_;
};

} // namespace modules::guild

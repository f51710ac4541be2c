// The demon record's tab: a card for each of its three dungeons.
#pragma once

#include "ui/UiPage.h"

namespace modules::challenge {

struct SimpleChallengePage final : ui::UiPage {
    using UiPage::UiPage;
    void construct() override;
};

} // namespace modules::challenge

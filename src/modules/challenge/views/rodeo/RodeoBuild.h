// The ranking challenge's tab: the hero's standing and counters at the left, the ladder at the right.
#pragma once

#include "ui/UiPage.h"

namespace modules::challenge {

class RodeoBuild final : public ui::UiPage {
public:
    using UiPage::UiPage;
    void construct() override;

private:
    void onStageChanged(bool onStage) override;
};

} // namespace modules::challenge

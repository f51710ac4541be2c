// Keeps the rankings of the league's battlefield and opens their window.
#pragma once

#include "platform/core/Signal.h"
#include "ui/UiPage.h"

namespace modules::war {

struct WarLinkManage {
    inline static platform::Signal<> updateWar; // a ranking has been stored
};

// The side panel with both legions' scores.
platform::Ref<ui::UiPage> makeWarCatapultPage();

} // namespace modules::war

// The tournament's views that other features show.
#pragma once

#include "ui/UiPage.h"

namespace modules::warfare {

// The tab of the activity window.
platform::Ref<ui::UiPage> makeWarfarePage(const ui::Area& area);
// The main screen's icon with the phase and its countdown. It raises events::CLOSE when that has run out.
platform::Ref<ui::UiPage> makeStatusIcon();

} // namespace modules::warfare

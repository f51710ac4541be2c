// The views of the immortal rank that other features show.
#pragma once

#include "ui/UiPage.h"

namespace modules::djinni {

// The tab of the role window.
platform::Ref<ui::UiPage> makeDjinniPage(const ui::Area& area);
// The main screen's countdown on the kalpa map. A tap opens the kalpa window.
platform::Ref<ui::UiPage> makeKalpaPanel();

} // namespace modules::djinni

// The spirit-pearl page of the pet-card tab.
#pragma once

#include "ui/UiPage.h"

namespace modules::pearl {

platform::Ref<ui::UiPage> makeSubCardsPage(const ui::Area& area);

} // namespace modules::pearl

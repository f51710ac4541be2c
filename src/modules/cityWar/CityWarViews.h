// The views of the city war that the main screen and the guild window show.
#pragma once

#include "ui/UiPage.h"

namespace modules::cityWar {

platform::Ref<ui::UiPage> makeCityWarInfoPage();   // the side panel on the siege's maps
platform::Ref<ui::UiPage> makeCityWarEctypeInfo(); // the button of the seal's carrier
platform::Ref<ui::UiPage> makeCityWarWindow(const ui::Area& area);

} // namespace modules::cityWar

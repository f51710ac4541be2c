// What the guild's activities put on the main screen.
#pragma once

#include "ui/UiPage.h"

namespace modules::guild {

// The exit button on the map of a guild activity.
platform::Ref<ui::UiPage> makeOtherEctypeInfo();

} // namespace modules::guild

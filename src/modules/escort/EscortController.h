// Opens the escort's windows, and keeps the calls for help of the hero's guild.
#pragma once

#include "ui/UiPage.h"

namespace modules::escort {

// The button of the main screen while the hero escorts a cart.
platform::Ref<ui::UiPage> makeCarEctypeInfo();

} // namespace modules::escort

// The experience bottle on the main screen.
#pragma once

#include "ui/UiPage.h"

namespace modules::social {

platform::Ref<ui::UiPage> makeExpEctypeInfo();

} // namespace modules::social

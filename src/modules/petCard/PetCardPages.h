// The pet-card tab of the role window.
#pragma once

#include "ui/UiPage.h"

namespace modules::petCard {

platform::Ref<ui::UiPage> makePuppetPage(const ui::Area& area);

} // namespace modules::petCard

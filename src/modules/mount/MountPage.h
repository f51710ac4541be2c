// The mount tab of the role window.
#pragma once

#include "framework/Event.h"
#include "ui/UiPage.h"

namespace modules::mount {

// Turns an open mount tab to the fly-up page, which has no button.
inline constexpr framework::Event<> SHOW_FLY_UP{"show_mount_fly_up"};

platform::Ref<ui::UiPage> makeMountPage(const ui::Area& area);

} // namespace modules::mount

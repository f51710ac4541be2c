// The main screen's panel that lists the tasks in progress, and slides out of view on request.
#pragma once

#include "ui/UiPage.h"

namespace modules::task {

platform::Ref<ui::UiPage> makeTaskFollowPage();

} // namespace modules::task

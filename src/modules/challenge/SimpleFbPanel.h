// The main screen's side panel in the demon record: the wave, and how many of its monsters are slain.
#pragma once

#include "ui/UiPage.h"

namespace modules::challenge {

platform::Ref<ui::UiPage> makeSimpleFbPanel();

} // namespace modules::challenge

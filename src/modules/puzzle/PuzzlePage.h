// The dice board's page in the challenge window.
#pragma once

#include "ui/UiPage.h"

namespace modules::puzzle {

platform::Ref<ui::UiPage> makePuzzlePage(const ui::Area& area);

} // namespace modules::puzzle

// The card dream's tab of the challenge window.
#pragma once

#include "ui/UiPage.h"

namespace modules::cardDream {

platform::Ref<ui::UiPage> makeDreamBuild(const ui::Area& area);
// The room that the page takes for its buttons, along its lower edge.
double buttonRowHeight();

} // namespace modules::cardDream

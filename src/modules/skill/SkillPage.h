// The skill tab of the role window: the active skills with their books, the passive skills, and all books.
#pragma once

#include "ui/UiPage.h"

namespace modules::skill {

platform::Ref<ui::UiPage> makeSkillPage(const ui::Area& area);

} // namespace modules::skill

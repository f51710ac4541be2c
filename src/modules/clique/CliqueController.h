// Keeps the replies that feed the boss damage board.
#pragma once

#include "ui/UiPage.h"

namespace modules::clique {

// The side panel with the board, for the shadow bosses' map and for the city's dungeon.
platform::Ref<ui::UiPage> makeCliqueRankPanel();

} // namespace modules::clique

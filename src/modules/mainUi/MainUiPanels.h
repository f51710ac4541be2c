// The panels that come and go on the main screen. A feature adds its panel with one row in the table of
// MainUiPanels.cpp.
#pragma once

#include "ui/UiPage.h"

namespace modules::mainUi {

// The main screen holds at most one panel for each spot. A panel that raises events::CLOSE is removed.
enum class Spot {
    // At the left edge.
    taskFollow, // a TaskFollowPanel; stays for the whole login
    catapult,   // made anew on every map
    // At the right edge, from right to left.
    dungeon,       // an EctypeInfo; made anew on every map
    escort,        // an EctypeInfo that replaces the dungeon panel while the hero escorts a cart
    cityWar,       // likewise, while he is transformed in the city war
    expBottle,     // while the experience bottle holds something
    kalpa,         // made anew on every map
    buff,          // hidden while the hero has no buff
    refreshman,    // while a newcomer's gift is pending
    warfareStatus, // from a change of the tournament's status until it closes itself
};

// The panel for a spot on the current map; null if there is none.
platform::Ref<ui::UiPage> makePanel(Spot spot);

} // namespace modules::mainUi

// The icons of the jewelry bonuses: those for strength down the left edge of an area, those for colour down
// the right edge. A tap on one opens its detail box.
#pragma once

#include "modules/bag/JewelryLogic.h"
#include "ui/UiPage.h"

namespace modules::bag {

class JewelryBonuses : public ui::UiPage {
public:
    JewelryBonuses(const ui::Area& area, JewelryLogic::Wearer wearer) : UiPage(area), wearer_(wearer) {}
    void construct() override;

    // Lights the icons of the bonuses that are reached.
    void refresh();

private:
    JewelryLogic::Wearer wearer_;
};

} // namespace modules::bag

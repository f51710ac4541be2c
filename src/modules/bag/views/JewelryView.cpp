/*
 * Puts the worn jewelry, its bonuses and its score on one page. construct builds the parts empty,
 * and showData refills them on each call.
 */
#include "modules/bag/views/JewelryView.h"

#include "widgets/Formats.h"

namespace modules::bag {

void JewelryView::construct() {
    UiPage::construct();
    const Layout layout("role", "jewelry");
    // An icon's width and a gap stay free on both sides for the two columns of slots.
    bonuses_ =
        add<JewelryBonuses>(area().inset(itemIconSize() + layout.gap(), 0), JewelryLogic::Wearer::hero);
    slots_ = add<EquipSlots>(area(), JewelryLogic::equipType);

    const double width = bonuses_->getWidth() - 2 * layout.number("iconSize") - layout.gap();
    const auto plate = add<Background>("SubBg9", width, layout.fontSize() + 10);
    place(plate).centreX(area()).bottom(area());
    score_ = add<MarkupLabel>("", colours::title, layout.fontSize());
    score_->setName("jewelryScore");
    place(score_).centre(plate);
}

void JewelryView::showData() {
    slots_->showData();
    bonuses_->refresh();
    // Without a hero the last score stays on show.
    if (const auto* const hero = stores::hero())
        score_->setHtmlText("饰品战斗力：" + inColour(colours::white, hero->jewelryScore));
}

} // namespace modules::bag

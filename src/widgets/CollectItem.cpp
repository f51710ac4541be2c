/*
 * Joins a tick box and a markup caption into one row, and answers each selection event of the box
 * with a signal that carries its current state.
 */
#include "widgets/CollectItem.h"

#include "ui/Place.h"

namespace widgets {

CollectItem::CollectItem(std::string markup, bool ticked, const CollectStyle& style)
    : style_(style),
      box_(platform::make<AutoCheckBox>()),
      label_(platform::make<MarkupLabel>(std::move(markup), style.colour, fontSize(style.size))) {
    box_->setChecked(ticked);
}

void CollectItem::construct() {
    UiPage::construct();
    box_->setName("box");
    addChild(label_);
    addChild(box_);
    arrangeItems();
    box_->on(ui::UiItem::CANCEL_SELECTED, this, [this](platform::Event&) { toggled(ifSelect()); });
}

void CollectItem::setLabel(std::string_view markup) {
    label_->setHtmlText(markup);
    arrangeItems();
}

void CollectItem::arrangeItems() {
    // With width 200, a caption of 80 and a box of 30 the gap is 90; with the default width 0 it
    // is 1.
    const double gap = std::max(1.0, style_.width - label_->width() - box_->width());
    ui::placeRow(style_.boxFirst ? ui::Widgets{box_, label_} : ui::Widgets{label_, box_}, gap).at(0, 0);
}

} // namespace widgets

/*
 * Shows a count on a plate that is resized and centred again with each new number.
 */
#include "widgets/TipsNumber.h"

#include "ui/Place.h"
#include "widgets/Texts.h"

namespace widgets {

void TipsNumber::construct() {
    UiPage::construct();
    setTouchChildren(false);
    plate_ = add<Background>("SubBg9");
    label_ = add<ui::UiLabel>("", colours::white, fontSize(14));
    setNum(0);
}

void TipsNumber::setNum(uint32_t count) {
    constexpr double marginX = 5, marginY = 2;
    num_ = count;
    plate_->setVisible(count > 0);
    label_->setVisible(count > 0);
    label_->setText(std::to_string(count));
    const ui::Area origin;
    // Measured only after the text is set: a label of 30 by 16 gets a plate of 40 by 20.
    ui::place(plate_).size(label_->width() + 2 * marginX, label_->height() + 2 * marginY).centre(origin);
    ui::place(label_).centre(origin);
}

} // namespace widgets

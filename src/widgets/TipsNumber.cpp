#include "widgets/TipsNumber.h"

#include "ui/UiUtils.h"

namespace widgets {

void TipsNumber::construct() {
    UiPage::construct();
    setTouchChildren(false);
    circle_ = add<NumInfoCircle>();
    circle_->moveTo(-ui::halved(circle_->width()), -ui::halved(circle_->height()));
    circle_->setVisible(false);
}

void TipsNumber::setNum(uint32_t count) {
    num_ = count;
    circle_->setVisible(count > 0);
    circle_->setNum(int32_t(count));
}

} // namespace widgets

#include "widgets/TipsNumber.h"

#include "config/UiConfig.h"
#include "ui/UiUtils.h"

namespace widgets {

using namespace platform;
using ui::halved;

void TipsNumber::construct() {
    UiPage::construct();
    setTouchChildren(false);
    background_ = make<Background>("SubBg9");
    label_ = make<ui::UiLabel>("", 0xffffff, config::UiConfig::getFontSize(14));
    addChild(background_);
    addChild(label_);
}

void TipsNumber::setNum(uint32_t count) {
    constexpr double marginsX = 10, marginsY = 4;
    num_ = count;
    background_->setVisible(count > 0);
    label_->setVisible(count > 0);
    if (count == 0) return;
    label_->setText(std::to_string(count));
    background_->setSize(label_->width() + marginsX, label_->height() + marginsY);
    for (const auto& part : children()) part->moveTo(-halved(part->width()), -halved(part->height()));
}

} // namespace widgets

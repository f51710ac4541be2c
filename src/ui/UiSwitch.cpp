#include "ui/UiSwitch.h"

namespace ui {

using namespace platform;

UiSwitchButton::UiSwitchButton(UiButton::Skin firstNormal, UiButton::Skin firstDown,
                               UiButton::Skin lastNormal, UiButton::Skin lastDown)
    : first_(make<UiButton>(std::move(firstNormal), std::move(firstDown))),
      last_(make<UiButton>(std::move(lastNormal), std::move(lastDown))) {}

void UiSwitchButton::construct() {
    UiPage::construct();
    addChild(first_);
    addChild(last_);
    last_->setVisible(false);
    first_->on(UiButton::CLICKED, this, [this](Event&) { change(false); });
    last_->on(UiButton::CLICKED, this, [this](Event&) { change(true); });
}

void UiSwitchButton::change(bool first) {
    first_->setVisible(first);
    last_->setVisible(!first);
    dispatch(first ? LAST_CLICKED : FIRST_CLICKED);
}

void UiSwitchButton::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    first_->dispose();
    last_->dispose();
}

UiSwitchIconButton::UiSwitchIconButton(UiButton::Skin normal, UiButton::Skin down, UiButton::Skin firstIcon,
                                       UiButton::Skin lastIcon, const Rect& grid, bool noPress)
    : UiIcon(std::move(normal), std::move(down), grid, noPress),
      firstIcon_(std::move(firstIcon)),
      lastIcon_(std::move(lastIcon)) {}

void UiSwitchIconButton::construct() {
    UiIcon::construct();
    show(true);
    on(CANCEL_SELECTED, this, &UiSwitchIconButton::selectHandler);
}

void UiSwitchIconButton::show(bool first) {
    first_ = first;
    setIcon(first ? firstIcon_ : lastIcon_);
}

void UiSwitchIconButton::selectHandler() {
    setSelectFirst(!first_);
}

void UiSwitchIconButton::setSelectFirst(bool flag) {
    show(flag);
    dispatch(flag ? UiSwitchButton::LAST_CLICKED : UiSwitchButton::FIRST_CLICKED);
}

void UiSwitchIcon::setSelected(bool flag) {
    if (flag == selected_) return;
    selected_ = flag;
    setBitmap(flag ? first_ : last_);
}

} // namespace ui

/*
 * Swaps a widget between two looks: the button exchanges its current skins with a spare pair,
 * while the icon classes keep both pictures and choose one by a flag.
 */
#include "ui/UiSwitch.h"

namespace ui {

using namespace platform;

void UiSwitchButton::construct() {
    UiButton::construct();
    onClick(this, &UiSwitchButton::change);
}

void UiSwitchButton::change() {
    std::swap(normalSkin_, otherNormal_);
    std::swap(downSkin_, otherDown_);
    normal();
    first_ = !first_;
    // first_ is already flipped here, so the first tap makes it false and raises FIRST_CLICKED,
    // for the state just left.
    dispatch(first_ ? LAST_CLICKED : FIRST_CLICKED);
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
    // Holds from the start too, as selected_ begins true and the constructor already shows first_.
    if (flag == selected_) return;
    selected_ = flag;
    setBitmap(flag ? first_ : last_);
}

} // namespace ui

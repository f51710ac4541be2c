/*
 * Keeps a tick in its place on a box that can be disabled. A state set by code comes through
 * setIsFirst(), a tap through selectHandler(); both stop at a disabled box and otherwise end in
 * placeTick(), as does a change of size. Subclasses vary the place by overriding tickPlace().
 */
#include "widgets/CheckBoxes.h"

#include "embedded/Embedded.h"
#include "ui/UiUtils.h"
#include "widgets/Background.h"

namespace widgets {

using namespace platform;

static constexpr double boxWidth = 60, boxHeight = 50;

// The grid belongs to the normal skin, so the caller's is used only together with a normal skin of
// his own.
AutoCheckBox::AutoCheckBox(Skin normal, Skin down, Skin tick, const Rect& grid)
    : UiSwitchIconButton(normal ? normal : skin("CheckBoxNormal"), down ? down : skin("CheckBoxDown"),
                         nullptr, tick ? tick : skin("HookSkin"),
                         normal ? grid : embedded::skinGrid("CheckBoxNormal")) {}

void AutoCheckBox::construct() {
    UiSwitchIconButton::construct();
    setBgSize(boxWidth, boxHeight);
}

void AutoCheckBox::setIsFirst(bool flag) {
    if (!enabled_) return;
    UiSwitchIconButton::setIsFirst(flag);
    placeTick();
}

void AutoCheckBox::setEnabled(bool flag) {
    // Has to run before enabled_ changes, because setIsFirst() ignores calls on a disabled box.
    if (!flag && !canSelect) setChecked(false);
    enabled_ = flag;
}

void AutoCheckBox::selectHandler() {
    if (!enabled_) return;
    UiSwitchIconButton::selectHandler();
    placeTick();
}

void AutoCheckBox::updateSize() {
    UiSwitchIconButton::updateSize();
    placeTick();
}

Point AutoCheckBox::tickPlace(Point spare) const {
    // A tick of 40 by 30 on the 60 by 50 box leaves 20 by 20 to spare and lies at (10, 10).
    // Returning the spare room itself would put it in the lower right corner.
    return {double(ui::halved(spare.x)), double(ui::halved(spare.y))};
}

void AutoCheckBox::placeTick() {
    if (!checked() || !background_) return; // a listener may have disposed the box
    const Picture& tick = getIcon();
    const Point place =
        tickPlace({background_->width() - tick.width(), background_->height() - tick.height()});
    moveIcon(place.x, place.y);
}

} // namespace widgets

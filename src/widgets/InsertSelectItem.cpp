/*
 * Adds a tick to a socket row; the tick's visibility is itself the selected state, so there is no
 * separate flag to keep in step.
 */
#include "widgets/InsertSelectItem.h"

#include "ui/Input.h"
#include "ui/Place.h"
#include "widgets/Background.h"

namespace widgets {

void InsertSelectItem::construct() {
    InsertItem::construct();
    tick_ = add<platform::Picture>(skin("HookSkin"));
    ui::place(tick_).fill(area());
    tick_->setVisible(false);
    // Turns touches back on, which the base class has just turned off.
    setTouchable(true);
    on(ui::Input::press(), this, [this](platform::Event&) {
        if (enabled()) clickHandler();
    });
}

void InsertSelectItem::setItemSelected(bool flag) {
    tick_->setVisible(flag);
}

void InsertSelectItem::clickHandler() {
    setItemSelected(!itemSelected());
    // Runs after the toggle, so the listener reads the new state from itemSelected().
    if (onSelect) onSelect();
}

} // namespace widgets

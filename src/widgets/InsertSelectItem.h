// A socket row with a tick, for choosing which gems or pearls to take out. A press toggles it.
#pragma once

#include "widgets/InsertItem.h"

namespace widgets {

class InsertSelectItem : public InsertItem {
public:
    void construct() override;

    bool itemSelected() const { return tick_->visible(); }
    void setItemSelected(bool flag);
    // Toggles the tick, then calls onSelect. Works while the row is disabled, too.
    void clickHandler();
    std::function<void()> onSelect;

protected:
    void onComplete() override { addChild(tick_); }

private:
    platform::Ref<platform::Picture> tick_;
};

} // namespace widgets

/*
 * Keeps the entries in a vector with the chosen one in front and the others behind it by index,
 * and stacks them in that order. A press toggles the list; one that closes it also picks the entry
 * it hit, which reorders and places the entries anew.
 */
#include "ui/UiCombobox.h"

#include "ui/Input.h"

namespace ui {

using namespace platform;

void UiCombobox::construct() {
    UiPage::construct();
    for (size_t i = 0; i < entries_.size(); ++i) {
        entries_[i]->index = static_cast<uint32_t>(i);
        addChild(entries_[i]);
    }
    on(Input::press(), this, &UiCombobox::press);
    setIndex(0);
}

void UiCombobox::placeEntries() {
    const int down = direction_ == UiFrameworkConfig::DIR_D ? 1 : -1;
    for (size_t i = 0; i < entries_.size(); ++i) {
        entries_[i]->setVisible(i == 0);
        entries_[i]->setY(down * double(i) * entries_[i]->height());
    }
}

void UiCombobox::setIndex(uint32_t index) {
    index_ = index;
    const auto chosen = std::find_if(entries_.begin(), entries_.end(),
                                     [index](const auto& entry) { return entry->index == index; });
    if (chosen != entries_.end()) {
        // The swap alone would leave the rest out of order: choosing 2 from 0 1 2 3 gives 2 1 0 3,
        // and the sort makes that 2 0 1 3.
        std::iter_swap(chosen, entries_.begin());
        std::sort(entries_.begin() + 1, entries_.end(),
                  [](const auto& a, const auto& b) { return a->index < b->index; });
    }
    placeEntries();
}

void UiCombobox::setShow(bool flag) {
    open_ = flag;
    for (size_t i = 1; i < entries_.size(); ++i) entries_[i]->setVisible(flag);
}

void UiCombobox::press(Event& event) {
    const bool wasOpen = open_;
    setShow(!wasOpen);
    if (!wasOpen) return;
    const auto* const pressed = static_cast<const DisplayObject*>(event.target);
    for (const auto& entry : entries_) {
        if (!pressed->isInside(entry.get())) continue;
        // Reorders the vector that this loop walks, so the loop must be left right after it.
        setIndex(entry->index);
        return dispatch(UiItem::SELECTED);
    }
}

void UiComboboxIcon::construct() {
    UiCombobox::construct();
    addChild(icon_);
    icon_->moveTo(width() - icon_->width() - 5, halved(getHeight() - icon_->height()));
}

} // namespace ui

// A drop-down list, which shows only the chosen entry until a press opens it.
#pragma once

#include "ui/UiTabs.h"

namespace ui {

// Raises SELECTED whenever the player picks an entry, even the current one.
class UiCombobox : public UiPage {
public:
    // Each entry's `index` is set to its position in `entries`.
    explicit UiCombobox(std::vector<platform::Ref<UiTabButton>> entries,
                        uint32_t direction = UiFrameworkConfig::DIR_D)
        : entries_(std::move(entries)), direction_(direction) {}
    void construct() override;

    virtual uint32_t getIndex() const { return index_; }
    virtual void setIndex(uint32_t index); // without an event
    virtual void setShow(bool flag);       // all entries, or only the chosen one
    double getHeight() const override { return entries_.empty() ? 0 : entries_[0]->height(); }

protected:
    void placeEntries();
    std::vector<platform::Ref<UiTabButton>> entries_; // the chosen one first

private:
    void press(platform::Event& event);
    uint32_t direction_, index_ = 0;
    bool open_ = false;
};

// With a picture, such as an arrow, at the right end.
class UiComboboxIcon : public UiCombobox {
public:
    UiComboboxIcon(std::vector<platform::Ref<UiTabButton>> entries, platform::Ref<platform::Bitmap> icon,
                   uint32_t direction = UiFrameworkConfig::DIR_D)
        : UiCombobox(std::move(entries), direction),
          icon_(platform::make<platform::Picture>(std::move(icon))) {}
    void construct() override;

protected:
    platform::Ref<platform::Picture> icon_;
};

} // namespace ui

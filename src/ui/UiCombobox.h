// A drop-down list: of its entries only the chosen one is seen, until a press opens it.
#pragma once

#include "ui/UiTabs.h"

namespace ui {

// Raises SELECTED when the player has chosen, also the entry that was chosen before.
class UiCombobox : public UiPage {
public:
    // The list ends its entries with itself. Their `index` is their place as given here.
    explicit UiCombobox(std::vector<platform::Ref<UiTabButton>> entries,
                        uint32_t direction = UiFrameworkConfig::DIR_D)
        : entries_(std::move(entries)), direction_(direction) {}
    void construct() override;

    virtual uint32_t getIndex() const { return index_; }
    virtual void setIndex(uint32_t index); // without an event
    virtual void setShow(bool flag);       // all entries, or only the chosen one
    double getHeight() const override { return entries_.empty() ? 0 : entries_[0]->height(); }
    void dispose(bool flag = false) override;

protected:
    void place();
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

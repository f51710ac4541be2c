// Widgets with two states. FIRST_CLICKED says that the first state was left, LAST_CLICKED that the last was.
#pragma once

#include "ui/UiButton.h"

namespace ui {

// Two buttons in one place, of which one is seen. A tap changes them.
class UiSwitchButton : public UiPage {
public:
    static constexpr std::string_view FIRST_CLICKED = "firstClicked";
    static constexpr std::string_view LAST_CLICKED = "lastClicked";

    UiSwitchButton(UiButton::Skin firstNormal, UiButton::Skin firstDown, UiButton::Skin lastNormal,
                   UiButton::Skin lastDown);
    void construct() override;
    void dispose(bool flag = false) override;

private:
    void change(bool first);
    platform::Ref<UiButton> first_, last_;
};

// A cell whose icon changes at each tap: check boxes and toggles.
class UiSwitchIconButton : public UiIcon {
public:
    UiSwitchIconButton(UiButton::Skin normal, UiButton::Skin down, UiButton::Skin firstIcon,
                       UiButton::Skin lastIcon, const platform::Rect& grid = {}, bool noPress = false);
    void construct() override;

    // Whether the first state is shown.
    bool isFirst() const { return first_; }
    // Puts the switch into the state that is NOT named, without an event: given what isFirst() reads, it
    // changes over. Check boxes rely on it.
    virtual void setIsFirst(bool flag) { show(!flag); }
    // Puts the switch into the state that is named, and tells so even when it was there.
    virtual void setSelectFirst(bool flag);

protected:
    virtual void selectHandler();

private:
    void show(bool first);
    UiButton::Skin firstIcon_, lastIcon_;
    bool first_ = true;
};

// A picture that shows one of two: dots of pages, marks.
class UiSwitchIcon : public platform::Picture {
public:
    UiSwitchIcon(UiButton::Skin first, UiButton::Skin last)
        : Picture(first), first_(std::move(first)), last_(std::move(last)) {}

    uint32_t index = 0; // for the owner
    bool selected() const { return selected_; }
    void setSelected(bool flag);

private:
    UiButton::Skin first_, last_;
    bool selected_ = true;
};

} // namespace ui

// Widgets with two states. FIRST_CLICKED says that the first state was left, LAST_CLICKED that the last was.
#pragma once

#include "ui/UiButton.h"

namespace ui {

// Two buttons in one place, of which one is visible. A tap swaps them.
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
    // Sets isFirst() to the OPPOSITE of `flag`, without an event, so that setIsFirst(isFirst()) toggles.
    // Check boxes rely on this.
    virtual void setIsFirst(bool flag) { show(!flag); }
    // Sets isFirst() to `flag` and raises the event, even if nothing changed.
    void setSelectFirst(bool flag);

protected:
    virtual void selectHandler();

private:
    void show(bool first);
    UiButton::Skin firstIcon_, lastIcon_;
    bool first_ = true;
};

// A picture with two states, such as a page dot or a mark.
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

// Widgets with two states. FIRST_CLICKED says that the first state was left, LAST_CLICKED that the last was.
#pragma once

#include "ui/UiButton.h"

namespace ui {

// A button that a tap gives the skins of its other state.
class UiSwitchButton : public UiButton {
public:
    static constexpr std::string_view FIRST_CLICKED = "firstClicked";
    static constexpr std::string_view LAST_CLICKED = "lastClicked";

    UiSwitchButton(Skin firstNormal, Skin firstDown, Skin lastNormal, Skin lastDown)
        : UiButton(std::move(firstNormal), std::move(firstDown)),
          otherNormal_(std::move(lastNormal)),
          otherDown_(std::move(lastDown)) {}
    void construct() override;

private:
    void change();
    Skin otherNormal_, otherDown_;
    bool first_ = true;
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

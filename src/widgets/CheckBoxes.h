// The game's check boxes. A tap that ticks raises FIRST_CLICKED, one that clears LAST_CLICKED; every tap,
// also on a disabled box, ends with CANCEL_SELECTED.
//
//     box->setChecked(settings.music);
//     box->on(UiItem::CANCEL_SELECTED, this, [=](Event&) { setMusic(box->checked()); });
#pragma once

#include "ui/UiSwitch.h"

namespace widgets {

class AutoCheckBox : public ui::UiSwitchIconButton {
public:
    using Skin = ui::UiButton::Skin;
    // Whatever skin is missing is the usual one.
    explicit AutoCheckBox(Skin normal = nullptr, Skin down = nullptr, Skin tick = nullptr,
                          const platform::Rect& grid = {});
    void construct() override;

    bool checked() const { return !isFirst(); }
    void setChecked(bool flag) { setIsFirst(flag); } // raises no event; ignored while the box is disabled
    void setIsFirst(bool flag) override;

    bool enabled() const { return enabled_; }
    void setEnabled(bool flag); // disabling also clears the box, unless canSelect is set
    bool canSelect = false;

protected:
    void selectHandler() override;
    void updateSize() override;
    // The tick's place, given the room that it leaves on the background.
    virtual platform::Point tickPlace(platform::Point spare) const;

private:
    void placeTick();

    bool enabled_ = true;
};

// A picture with the tick in its lower right corner, for choosing one of several.
class CustomCheckBox : public AutoCheckBox {
public:
    using AutoCheckBox::AutoCheckBox;

    int32_t selectedType = 0; // for the owner: what the box stands for

protected:
    platform::Point tickPlace(platform::Point spare) const override { return spare; }

private:
    using AutoCheckBox::canSelect;
};

} // namespace widgets

// A horizontal slider with a text above each end and one above its middle. It has no room for texts without a
// first one for its left end.
#pragma once

#include "ui/UiPage.h"
#include "ui/UiText.h"

namespace ui {
class UiSlider;
}

namespace widgets {

// Raises CHANGE whenever the position is set, by code too, and COMPLETE after a tap or a drag.
class AutoSlider : public ui::UiPage {
public:
    explicit AutoSlider(double width, std::string leftText = "", std::string rightText = "");
    void construct() override;
    ~AutoSlider() override;

    double pos() const; // from 0 to 1, in hundredths; 1 at first
    void setPos(double position);
    void setPosRange(double min, double max);

    void setLeftText(std::string_view text) { left_->setText(text); }
    void setMiddleText(std::string_view text) { middle_->setText(text); }
    void setRightText(std::string_view text) { right_->setText(text); }

    double getWidth() const override { return width_; }

private:
    double width_;
    platform::Ref<ui::UiLabel> left_, middle_, right_;
    platform::Ref<ui::UiSlider> slider_;
};

} // namespace widgets

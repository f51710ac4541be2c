// A progress bar in a track, which marks divide into equal parts.
#pragma once

#include "widgets/View.h"

namespace ui {
class UiProgressBar;
}

namespace modules::hall {

class OnlineSlider final : public UiPage {
public:
    OnlineSlider(const Area& area, int32_t parts) : UiPage(area), parts_(parts) {}
    void construct() override;

    static double usualHeight() { return skin("SliderBg")->height(); }
    void setValue(double fraction);
    // Where a part begins, in the parent's coordinates. The number of parts gives the bar's end.
    double markX(int32_t part) const;

private:
    int32_t parts_;
    UiProgressBar* bar_ = nullptr; // a child
};

} // namespace modules::hall

// Lets the player pick a fraction: by dragging a handle along a track or by tapping the track.
#pragma once

#include "platform/core/Numbers.h"
#include "platform/display/Stage.h"
#include "ui/UiButton.h"
#include "ui/UiProgressBar.h"

namespace ui {

// Raises CHANGE whenever the position is set, by code too, and COMPLETE after a tap or a drag.
class UiSlider : public UiPage {
public:
    static constexpr int32_t HORIZONTAL = 1; // anything else is vertical

    // The slider disposes its parts with itself. Its first position is 1.
    UiSlider(platform::Ref<platform::NineSlice> background, platform::Ref<UiProgressBar> bar,
             platform::Ref<UiButton> handle, double width = 0, double height = 0,
             int32_t direction = HORIZONTAL);
    void construct() override;

    virtual void setSize(double width, double height);
    // Limits the position to a range within 0 to 1. An invalid range is ignored.
    virtual void setPosRange(double min = 0, double max = 1);
    virtual double pos() const; // in hundredths
    virtual void setPos(double position);
    // The track's offset that centres it on the handle.
    int32_t pad() const { return pad_; }
    void setPad(int32_t pad);
    void dispose(bool flag = false) override;

protected:
    void onStageChanged(bool onStage) override;

    platform::Ref<platform::NineSlice> background_;
    platform::Ref<UiProgressBar> bar_;
    platform::Ref<UiButton> handle_;

private:
    static constexpr double inset = 5; // of the bar in the background

    bool horizontal() const { return direction_ == HORIZONTAL; }
    double trackLength() const { return horizontal() ? bar_->width() : bar_->height(); }
    double handleLength() const { return horizontal() ? handle_->width() : handle_->height(); }
    void goTo(double onTrack);
    double pointer(const platform::PointerEvent& event) const;
    void tap(platform::PointerEvent& event);
    void press(platform::PointerEvent& event);
    void drag(platform::PointerEvent& event);
    void release();
    void endDrag();

    int32_t direction_, pad_ = 0;
    double pos_ = 1, min_ = 0, max_ = 1;
    double lowest_ = 0;   // place on the track below which a tap means 0
    double previous_ = 0; // place of the pointer while it drags
    bool dragging_ = false;
    double firstWidth_, firstHeight_;
};

} // namespace ui

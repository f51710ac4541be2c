// Scrolls a large page within a small viewport: the content follows the finger, coasts after a flick and
// springs back from beyond its ends. A thin bar shows the position.
//
// The content takes no touches itself. The scroller tells a drag from a tap and forwards taps: to a cell as
// SELECTED and CANCEL_SELECTED, to a button as a press.
#pragma once

#include "platform/core/Clock.h"
#include "platform/display/Picture.h"
#include "platform/display/Stage.h"
#include "ui/UiPage.h"

#include <optional>

namespace ui {

class UiScroll : public UiPage {
public:
    static constexpr std::string_view STOPPED = "scrollStopped"; // the content came to rest after a release
    static constexpr double DECAY = 0.95;                        // fraction of the speed kept per step
    static constexpr int DELTA = 33, DELTA_TOUCH = 33;           // milliseconds between steps
    static constexpr double BOUNCE = 0.5;                        // fraction of the overshoot undone per step
    static constexpr double MAXIMUM_DY = 2048;                   // a jump this far is refused
    static constexpr double THRESHOLD = 10;                      // movement that turns a press into a drag
    static constexpr double MARGIN = 2;                          // tolerance of the hit test

    // The scroller disposes its content with itself.
    UiScroll(platform::Ref<UiPage> content, double width, double height, bool vertical);
    void construct() override;

    virtual bool isScrollabled() const { return scrollable_; }
    virtual void setIsScrollabled(bool flag) { scrollable_ = flag; }
    // Sets the viewport's size. The scroll range is updated when the content next changes.
    virtual void setMaskSize(double width, double height);
    virtual void MaskMoveTo(int32_t x, int32_t y) { mask_->moveTo(x, y); }
    double width() const override { return width_; }
    double height() const override { return height_; }
    double getHeight() const override { return mask_->height(); }
    virtual bool isMove() const { return distance_ > THRESHOLD; } // the press has become a drag
    // Updates the scroll range. Call it after the content has changed its size.
    virtual void adjustMaximumSlide();
    void toTop();
    virtual void toBottom();

    bool isAutoScroll = false;   // vertical only: keep the end of a growing content in view
    uint32_t scrollBarColor = 0; // unused: the bar is a picture

    // The object under the pointer within a container, or null.
    static platform::DisplayObject* searchHit(platform::Container& container);
    void dispose(bool flag = false) override;

protected:
    // The content's offset along the scroll axis: 0 at its start, -maximumSlide_ at its end.
    double sliderPos() const { return vertical_ ? slider_->y() : slider_->x(); }
    virtual void setSliderPos(double place);
    // Called whenever the content has moved.
    virtual void sliderMoved() {}
    virtual void showScrollBar();
    virtual void mouseMoveHandler(); // samples the pointer
    virtual platform::DisplayObject* pressButton();
    // A press on something in the cell is no tap any more, since the cell shows another entry now.
    void forgetPress(const UiPage& cell);
    void onStageChanged(bool onStage) override;

    platform::Ref<UiPage> slider_;
    double width_, height_;
    platform::Ref<platform::NineSlice> scrollBar_;
    double maximumSlide_ = 0, delta_ = 0, distance_ = 0, decay_ = DECAY, deltaThreshold_ = 1;

private:
    double viewLength() const { return vertical_ ? height_ : width_; }
    void moveContent(double position);
    platform::Point pointer() const;
    void press(platform::PointerEvent& event);
    void release(platform::PointerEvent& event);
    void endPress();
    void giveUpPress();
    void giveUpTarget();
    void startMovement();
    bool findRest();
    void move();
    void stopMovement();

    const bool vertical_;
    bool scrollable_ = true, pressed_ = false;
    platform::Ref<platform::Shape> ground_; // takes touches between the things in the window, too
    platform::Ref<platform::Container> mask_;
    platform::Ref<platform::DisplayObject> target_; // the object that got the press
    std::optional<double> rest_;                    // where the content springs back to
    double length_ = 0;                             // of the content
    platform::Point pressPoint_;
    double pressPos_ = 0;
    int64_t lookedAt_ = 0;
    platform::Clock::Timer looking_ = 0, moving_ = 0;
};

class UiVScroll : public UiScroll {
public:
    UiVScroll(platform::Ref<UiPage> content, double width, double height)
        : UiScroll(std::move(content), width, height, true) {}
};

class UiHScroll : public UiScroll {
public:
    UiHScroll(platform::Ref<UiPage> content, double width, double height)
        : UiScroll(std::move(content), width, height, false) {}
};

} // namespace ui

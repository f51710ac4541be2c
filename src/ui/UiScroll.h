// Shows a large page through a small window and moves it by touch: it follows the finger, runs on after a
// flick, springs back from beyond its ends, and shows by a thin bar where it stands.
//
// Nothing in the content takes touches itself. The scroller tells a pull from a tap and hands a tap on: to a
// cell as SELECTED and CANCEL_SELECTED, to a button as a press.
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
    static constexpr double DECAY = 0.95;                        // speed that is left after each step
    static constexpr int DELTA = 33, DELTA_TOUCH = 33;           // milliseconds between steps
    static constexpr double BOUNCE = 0.5;                        // part of the way back that each step covers
    static constexpr double MAXIMUM_DY = 2048;                   // a jump this far is refused
    static constexpr double THRESHOLD = 10;                      // movement that makes a press a pull
    static constexpr double MARGIN = 2;                          // by which a finger may miss

    // The scroller ends its content with itself.
    UiScroll(platform::Ref<UiPage> content, double width, double height, bool vertical);
    void construct() override;

    virtual bool isScrollabled() const { return scrollable_; }
    virtual void setIsScrollabled(bool flag) { scrollable_ = flag; }
    // The window's size. How far the content can go is found out when it changes next.
    virtual void setMaskSize(double width, double height);
    virtual void MaskMoveTo(int32_t x, int32_t y) { mask_->moveTo(x, y); }
    double width() const override { return width_; }
    double height() const override { return height_; }
    double getHeight() const override { return mask_->height(); }
    virtual bool isMove() const { return distance_ > THRESHOLD; } // the press has become a pull
    // Finds out how far the content can go. To be called after it changed its size by itself.
    virtual void adjustMaximumSlide();
    virtual void toBottom();

    bool isAutoScroll = false;   // upright scrollers: always show the end of a content that grows
    uint32_t scrollBarColor = 0; // the bar is a picture and has its own

    // What a press at the pointer's place falls on, within a container; null: nothing.
    static platform::DisplayObject* searchHit(platform::Container& container);
    void dispose(bool flag = false) override;

protected:
    // Place of the content along the way it moves: 0 at its start, -maximumSlide_ at its end.
    double sliderPos() const { return vertical_ ? slider_->y() : slider_->x(); }
    virtual void setSliderPos(double place);
    // The content was put elsewhere, by whatever way.
    virtual void sliderMoved() {}
    virtual void showScrollBar();
    virtual void mouseMoveHandler(); // one look at the finger
    virtual platform::DisplayObject* pressButton();
    void onStageChanged(bool onStage) override;

    platform::Ref<UiPage> slider_;
    double width_, height_;
    platform::Ref<platform::NineSlice> scrollBar_;
    double maximumSlide_ = 0, delta_ = 0, distance_ = 0, decay_ = DECAY, deltaThreshold_ = 1;

private:
    double viewLength() const { return vertical_ ? height_ : width_; }
    void place(double position);
    platform::Point pointer() const;
    void press(platform::PointerEvent& event);
    void release(platform::PointerEvent& event);
    void endPress();
    void giveUpTarget();
    void startMovement();
    bool findRest();
    void move();
    void stopMovement();

    const bool vertical_;
    bool scrollable_ = true, pressed_ = false;
    platform::Ref<platform::Container> mask_;
    platform::Ref<platform::DisplayObject> target_; // what the press was handed to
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

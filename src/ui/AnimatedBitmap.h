// Plays the frames of a sheet at a rate of its own, apart from the world's animation: chat faces, the logo.
//
//     auto face = make<AnimatedBitmap>(sheet, 25, 25, FrameRateTimer(4), 4);
//     face->play();
#pragma once

#include "platform/core/Callback.h"
#include "platform/core/Clock.h"
#include "platform/display/Picture.h"
#include "ui/UiSwitch.h"
#include "ui/UiUtils.h"

namespace ui {

// An animation's frame rate.
struct FrameRateTimer {
    explicit FrameRateTimer(int fps = -1) : fps(fps < 0 ? 24 : fps) {}
    int getFrameRate() const { return fps; }
    int interval() const { return fps > 0 ? platform::roundHalfUp(1000.0 / fps) : 1000; } // milliseconds
    int fps;
};

struct FrameEvent {
    static constexpr std::string_view ENTER = "enter"; // raised on an animation before each frame
};

// Frames are counted from 1 and lie in rows, from left to right and from the top down.
class AnimatedBitmap : public platform::Picture {
public:
    // With `playOnce` it stops at its last frame and calls `complete`.
    AnimatedBitmap(platform::Ref<platform::Bitmap> sheet, int frameWidth, int frameHeight,
                   FrameRateTimer timer, int frames, bool playOnce = false,
                   platform::Callback<> complete = {});
    void construct() override;

    void setFrameRateTimer(FrameRateTimer timer);
    int getFrameRate() const { return timer_.getFrameRate(); }
    int getCurrentFrame() const { return frame_; }
    int getTotalFrames() const { return frames_; }
    bool isPlaying() const { return ticking_ != 0; }
    void play();
    void stop();
    void gotoAndPlay(int frame); // shown at the next tick
    void gotoAndStop(int frame);
    void nextFrame(); // these two stop the animation and do not wrap around
    void prevFrame();
    void dispose(bool flag = false) override;

    uint32_t index = 0; // for the owner

protected:
    virtual void drawFrame();

private:
    void tick();
    void show(int frame);

    platform::Ref<platform::Bitmap> sheet_;
    int frameWidth_, frameHeight_, frames_;
    FrameRateTimer timer_;
    bool playOnce_;
    platform::Callback<> complete_;
    int frame_ = 1;
    platform::Clock::Timer ticking_ = 0;
};

// An inline picture of a rich text: an animated face, or the button of a voice clip.
class UIFaceAnimateIcon : public UiPage {
public:
    static constexpr int VOICE = 33;

    std::vector<Kind<AnimatedBitmap>> faceIcon; // by number
    int type = 0;                               // a face's number, or VOICE
    void setSoundBtn(platform::Ref<UiSwitchIconButton> button) { soundBtn_ = std::move(button); }
    void setPos(double x, double y);
    void initUi() override;
    void dispose(bool flag = false) override;

private:
    platform::Ref<AnimatedBitmap> face_;
    platform::Ref<UiSwitchIconButton> soundBtn_;
};

} // namespace ui

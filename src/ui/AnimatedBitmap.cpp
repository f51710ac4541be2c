/*
 * Advances a frame number on a clock timer and shows the matching piece of the sheet. Playing and
 * stepping both end in drawFrame(), and stepping stops the timer first. The icon class starts one
 * such animation or shows a voice button.
 */
#include "ui/AnimatedBitmap.h"

namespace ui {

using namespace platform;

AnimatedBitmap::AnimatedBitmap(Ref<Bitmap> sheet, int frameWidth, int frameHeight, FrameRateTimer timer,
                               int frames, bool playOnce, Callback<> complete)
    : sheet_(std::move(sheet)),
      frameWidth_(std::max(frameWidth, 1)),
      frameHeight_(std::max(frameHeight, 1)),
      frames_(frames),
      timer_(timer),
      playOnce_(playOnce),
      complete_(std::move(complete)) {}

void AnimatedBitmap::construct() {
    Picture::construct();
    drawFrame();
}

void AnimatedBitmap::drawFrame() {
    dispatch(FrameEvent::ENTER);
    const int columns = sheet_ ? sheet_->width() / frameWidth_ : 0;
    if (columns == 0 || frame_ < 1) return;
    // On a sheet 100 wide with frames of 25 by 25 there are 4 columns, so frame 6 lies at x = 25,
    // y = 25.
    const int x = (frame_ - 1) % columns * frameWidth_, y = (frame_ - 1) / columns * frameHeight_;
    // A frame beyond the sheet leaves the one before.
    if (y < sheet_->height()) setBitmap(sheet_->region(x, y, frameWidth_, frameHeight_));
}

void AnimatedBitmap::play() {
    // Ends a running timer, so that two never advance the same animation.
    stop();
    ticking_ = platform::clock().every(timer_.interval(), this, [this] { tick(); });
}

void AnimatedBitmap::stop() {
    platform::clock().cancel(ticking_);
}

void AnimatedBitmap::tick() {
    ++frame_;
    // With 4 frames, the tick after frame 4 makes 5. The last frame has then had its full time,
    // and it stays when `complete_` is called.
    const bool ended = playOnce_ && frame_ > frames_;
    if (ended) {
        frame_ = frames_;
        stop();
    } else if (frame_ > frames_) {
        frame_ = 1;
    } else if (frame_ < 1) {
        // Reached after gotoAndPlay(0), which starts at the last frame.
        frame_ = frames_;
    }
    drawFrame();
    if (ended) complete_();
}

void AnimatedBitmap::gotoAndPlay(int frame) {
    // One less, because tick() counts up before it draws.
    frame_ = frame - 1;
    play();
}

void AnimatedBitmap::show(int frame) {
    stop();
    // The inner maximum keeps the upper bound from falling below the lower one when there are no
    // frames.
    frame_ = std::clamp(frame, 1, std::max(frames_, 1));
    drawFrame();
}

void AnimatedBitmap::gotoAndStop(int frame) {
    show(frame);
}
void AnimatedBitmap::nextFrame() {
    show(frame_ + 1);
}
void AnimatedBitmap::prevFrame() {
    show(frame_ - 1);
}

void AnimatedBitmap::setFrameRateTimer(FrameRateTimer timer) {
    timer_ = timer;
    // A running timer keeps its old interval, so it has to be restarted.
    if (isPlaying()) play();
}

void AnimatedBitmap::dispose(bool flag) {
    if (disposed()) return;
    stop();
    Picture::dispose(flag);
    sheet_ = nullptr;
    setBitmap(nullptr);
    complete_ = {};
}

// `type`, `faceIcon` and the voice button have to be set before this runs. A number outside the
// list shows nothing.
void UIFaceAnimateIcon::initUi() {
    UiPage::initUi();
    if (type == VOICE) {
        if (soundBtn_) addChild(soundBtn_);
    } else if (type >= 0 && size_t(type) < faceIcon.size()) {
        face_ = faceIcon[type]();
        addChild(face_);
        face_->play();
    }
}

void UIFaceAnimateIcon::setPos(double x, double y) {
    if (soundBtn_) soundBtn_->moveTo(x, y);
}

void UIFaceAnimateIcon::dispose(bool flag) {
    if (disposed()) return;
    UiPage::dispose(flag);
    if (face_) face_->dispose();
    if (soundBtn_) soundBtn_->dispose();
    faceIcon.clear();
}

} // namespace ui

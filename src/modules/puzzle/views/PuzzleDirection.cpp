/*
 * Plays the wheel as a chain of single turns, each of which sets the timer for the next. The
 * outcome is known from the start, and the counting only makes sure that the last turn lands on
 * it. Closing the wheel, for whatever reason, runs gone_, which lets the board walk on.
 */
#include "modules/puzzle/views/PuzzleDirection.h"

#include "widgets/View.h"

namespace modules::puzzle {

// stepsToStop must be a multiple of ways, so that the slow turns end on the arrow where they
// began.
static constexpr int32_t ways = 4, fastSteps = 30, stepsToStop = 2 * ways;
static constexpr int64_t fastDelay = 50, restTime = 1000;
static constexpr double wheelSize = 189;

PuzzleDirection::PuzzleDirection(int32_t target, Callback<> gone) : target_(target), gone_(std::move(gone)) {
    pageWidth_ = pageHeight_ = wheelSize;
}

void PuzzleDirection::initUi() {
    IAlertRender::initUi();
    setName("wheel");
    add<ImageBtnIcon>(wheelSize, wheelSize)->setUrl(imageUrl("uiIcon/PuzzleWheel"));
    for (int32_t way = 1; way <= ways; ++way) {
        const auto arrow = add<Image>(); // as large as the wheel
        arrow->setUrl(imageUrl("uiIcon/PuzzleDir" + std::to_string(way)));
        arrow->setVisible(false);
        arrows_.push_back(arrow);
    }
    turnAfter(fastDelay);
}

void PuzzleDirection::turnAfter(int64_t milliseconds) {
    platform::clock().after(milliseconds, this, [this] { turnOn(); });
}

void PuzzleDirection::turnOn() {
    arrows_[size_t(shown_)]->setVisible(false);
    shown_ = (shown_ + 1) % ways;
    arrows_[size_t(shown_)]->setVisible(true);

    // Counted before slowing_ can be set, so the turn that first meets the target counts as zero.
    // For target 3 that is turn 31; eight slower turns follow, after waits of 100 to 450 ms, and
    // end on 3 again.
    if (slowing_) ++slowSteps_;
    slowing_ = slowing_ || (++steps_ >= fastSteps && shown_ == target_);
    if (!slowing_) return turnAfter(fastDelay);
    if (slowSteps_ < stepsToStop) return turnAfter((2 + slowSteps_) * fastDelay);
    platform::clock().after(restTime, this, [this] { closeRender(); });
}

void PuzzleDirection::dispose(bool flag) {
    // Lets gone_ run once only; a second run would move the token an extra cell.
    if (disposed()) return;
    AlertRender::dispose(flag);
    gone_();
}

} // namespace modules::puzzle

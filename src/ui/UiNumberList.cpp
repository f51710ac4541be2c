/*
 * A wheel of numbers that turns by dragging and wraps around at both ends. A few labels are
 * enough: step() moves them all and takes the one that leaves one end to the other with the next
 * number. A press starts a timer that follows the pointer, release() replaces it with one that
 * coasts on, and stopCoasting() brings the rows to rest and raises CHANGE.
 */
#include "ui/UiNumberList.h"

#include "platform/display/Stage.h"
#include "ui/Motion.h"
#include "ui/UiUtils.h"

namespace ui {

using namespace platform;

namespace {
constexpr uint32_t mostNumbers = 7;
constexpr double fastest = 5; // units in a step
} // namespace

UiNumberList::UiNumberList(uint32_t min, uint32_t max, double fontSize, Ref<Bitmap> background,
                           const Rect& grid, uint32_t fontColor)
    : min_(min),
      max_(std::max(min, max)),
      fontSize_(fontSize),
      fontColor_(fontColor),
      background_(make<NineSlice>(std::move(background), grid)) {}

void UiNumberList::construct() {
    UiPage::construct();
    // The rows on each side of the middle one. Ten numbers give 7 / 2 = 3, so 7 rows; a single
    // number gives 0, so one row; two numbers give 1, so three rows, in which a number repeats.
    const int half = static_cast<int>(std::min(max_ - min_ + 1, mostNumbers) / 2);
    // As wide as the widest number.
    const auto sample = make<UiLabel>(std::to_string(max_), fontColor_, fontSize_);
    const double height = sample->height();
    if (background_->bitmap()) {
        background_->setWidth(sample->width() + 12);
        background_->setHeight(height);
        addChild(background_);
    } else {
        addChild(UiUtils::getSpriteRect(plainWidth, height, 0xFF0000));
    }
    for (int i = -half; i <= half; ++i) {
        rows_.push_back({make<UiLabel>("", fontColor_, fontSize_), 0});
        addChild(rows_.back().label);
        rows_.back().label->setY(i * height);
        show(rows_.back(), around(min_, i));
    }
    // Three rows are seen, and all of that takes presses.
    mask_ = UiUtils::getSpriteRect(getWidth(), 3 * height);
    mask_->setY(-height);
    addChild(mask_);
    setMask(mask_);
    graphics().beginFill(0, 0);
    graphics().drawRect(0, -height, getWidth(), 3 * height);
    on(events::MOUSE_DOWN, this, &UiNumberList::press);
}

// Wraps within min_ to max_. From 1 to 12, the number after 12 is at place 12 % 12 = 0, which is
// 1; the one before 1 is at place -1, and adding the total makes that 11, which is 12. The sum is
// needed because % keeps the minus sign, and 64 bits let the place go below zero.
uint32_t UiNumberList::around(uint32_t number, int offset) const {
    const int64_t total = int64_t(max_) - min_ + 1;
    const int64_t place = (int64_t(number) - min_ + offset) % total;
    return static_cast<uint32_t>(min_ + (place + total) % total);
}

void UiNumberList::show(Row& row, uint32_t number) {
    row.number = number;
    row.label->setText(std::to_string(number));
    if (background_->bitmap()) row.label->setX((background_->width() - row.label->width()) / 2);
}

void UiNumberList::setValue(int32_t value) {
    for (int i = 0; i < int(rows_.size()); ++i)
        show(rows_[i], around(static_cast<uint32_t>(value), i - half()));
    // stopCoasting() raises CHANGE itself, so either branch raises it once.
    if (platform::clock().pending(coasting_))
        stopCoasting();
    else
        dispatch(events::CHANGE);
}

// The way of the pointer since it was last looked at. What is too fast is lost.
double UiNumberList::dragged() {
    // Without a stage the pointer counts as unmoved and the result is 0. Otherwise a move of 12
    // units gives 5.
    const double now = stage() ? fromStage(stage()->pointer()).y : mark_;
    return std::clamp(now - std::exchange(mark_, now), -fastest, fastest);
}

void UiNumberList::press() {
    if (pressed_ || !stage()) return;
    pressed_ = true;
    // Called for its side effect: it sets the mark to where the press began, or the first step
    // would include the way from the previous mark.
    dragged();
    platform::clock().cancel(coasting_);
    dragging_ = platform::clock().every(DELTA_TOUCH, this, [this] { step(dragged()); });
    // Listens on the stage, so that letting go outside the wheel ends the press too.
    stage()->on(events::MOUSE_UP, this, &UiNumberList::release);
}

void UiNumberList::endPress() {
    pressed_ = false;
    platform::clock().cancel(dragging_);
    if (stage()) stage()->off(events::MOUSE_UP, this, &UiNumberList::release);
}

void UiNumberList::release() {
    // The last movement becomes the starting speed. Off the stage it is 0, and the first tick of
    // coast() then settles the wheel.
    step_ = dragged();
    endPress();
    coasting_ = platform::clock().every(DELTA, this, [this] { coast(); });
}

void UiNumberList::coast() {
    step_ *= DECAY;
    step(step_);
    // Under one unit a step the wheel settles. DECAY has to be below 1 for a faster wheel to get
    // there.
    if (std::abs(step_) < 1) stopCoasting();
}

void UiNumberList::stopCoasting() {
    platform::clock().cancel(coasting_);
    const double height = rowHeight();
    for (int i = 0; i < int(rows_.size()); ++i) {
        UiLabel& label = *rows_[i].label;
        // With rows 30 high and 3 on each side, row 4 rests at 30. From 38 it glides back, but
        // from 65 it is more than a row away and jumps, after losing any tween that would still
        // move it.
        const double rest = (i - half()) * height;
        if (std::abs(label.y() - rest) > height) {
            juggler().removeTweens(&label);
            label.setY(rest);
        } else if (label.y() != rest) {
            glide(label, 1, [rest](Tween& tween) { tween.animate("y", rest); });
        }
    }
    dispatch(events::CHANGE);
}

void UiNumberList::step(double way) {
    for (const Row& row : rows_) row.label->setY(row.label->y() + way);
    const double height = rowHeight(), end = half() * height;
    // The row that leaves one end comes in at the other, with the number that follows there.
    if (way < 0 && rows_.front().label->y() < -end) {
        // Number and position are read before the rotation, which changes what front() and back()
        // mean. With an end of 90, a top row at -94 goes below a last row at 86 and lands at 116.
        const uint32_t next = around(rows_.back().number, 1);
        const double below = rows_.back().label->y() + height;
        std::rotate(rows_.begin(), rows_.begin() + 1, rows_.end());
        rows_.back().label->setY(below);
        show(rows_.back(), next);
    } else if (way > 0 && rows_.back().label->y() > end) {
        const uint32_t next = around(rows_.front().number, -1);
        const double above = rows_.front().label->y() - height;
        std::rotate(rows_.begin(), rows_.end() - 1, rows_.end());
        rows_.front().label->setY(above);
        show(rows_.front(), next);
    }
}

void UiNumberList::onStageChanged(bool onStage) {
    // Nothing but the stage reports the release, so a wheel taken off it ends the press here.
    if (!onStage && pressed_) release();
}

void UiNumberList::dispose(bool flag) {
    if (disposed()) return;
    // Comes before UiPage::dispose(), while the stage can still be reached to remove the listener.
    // With pressed_ cleared, leaving the stage cannot start a new coasting timer either.
    endPress();
    platform::clock().cancel(coasting_);
    for (const Row& row : rows_) juggler().removeTweens(row.label.get());
    UiPage::dispose(flag);
}

} // namespace ui

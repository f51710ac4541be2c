/*
 * Draws a cool-down as a pie that shrinks from a full disc to nothing, driven by a repeating clock
 * timer. Starting it stores the length and a start moment shifted back by the time already spent.
 * Each step works out the angle from these two alone, so pausing loses no time. The square variant
 * takes a larger disc and masks it down to the icon.
 */
#include "widgets/CoolTimer.h"

#include "stores/CustomPools.h"
#include "stores/SkillCustomPools.h"
#include "ui/UiUtils.h"

#include <cmath>
#include <numbers>

namespace widgets {

using namespace platform;

namespace {

constexpr int32_t fullTurn = 360, degreesPerCurve = 45;
constexpr uint32_t pieColour = 0xcccccc;
constexpr double pieAlpha = 0.6;

double radians(double degrees) {
    return degrees * std::numbers::pi / 180;
}

// The angle counts counter-clockwise from 12 o'clock.
Point onCircle(double radius, double degrees) {
    return {-radius * std::sin(radians(degrees)), -radius * std::cos(radians(degrees))};
}

} // namespace

void CoolTimer::construct() {
    Container::construct();
    setTouchable(false);
    setTouchChildren(false);
    addChild(pie_);
}

void CoolTimer::play(double totalMilliseconds, double spentMilliseconds) {
    if (totalMilliseconds <= 0) return;
    totalTime_ = totalMilliseconds;
    start_ = double(platform::clock().now()) - spentMilliseconds;
    play();
}

void CoolTimer::play() {
    if (totalTime_ <= 0) return;
    pause();
    // About one tick per degree: 36000 ms give a tick every 100 ms. Below 360 ms the interval is
    // raised to 1.
    interval_ = platform::clock().every(std::max(toInt(totalTime_ / fullTurn), 1), this, [this] { step(); });
    step();
}

void CoolTimer::pause() {
    platform::clock().cancel(interval_);
}

void CoolTimer::stop() {
    pause();
    drawPie(0);
}

// Each step reads the clock, so that a late one catches up.
void CoolTimer::step() {
    const double elapsed = double(platform::clock().now()) - start_;
    const double angle = std::trunc(fullTurn - elapsed * fullTurn / totalTime_);
    // Truncation goes towards zero, so the cool-down ends only once it is a full degree overdue.
    // The upper bound matters when the start lies in the future.
    if (angle >= 0) return drawPie(toInt(std::min<double>(angle, fullTurn)));
    stop();
    stores::CustomPools::skills().updateSkill(cdID, "isCooling", false);
}

void CoolTimer::drawPie(int32_t angle) {
    if (std::exchange(angle_, angle) == angle) return;
    Graphics& pie = pie_->graphics();
    pie.clear();
    if (angle == 0) return;

    // Rounded up, so that no curve spans more than 45 degrees: 100 degrees take 3 curves of 33.3
    // each.
    const int32_t curves = (angle + degreesPerCurve - 1) / degreesPerCurve;
    const double span = double(angle) / curves;
    // The control point lies where the tangents at both ends of a curve meet, which makes
    // neighbouring curves join without a kink.
    const double controlRadius = radius_ / std::cos(radians(span / 2));
    pie.beginFill(pieColour, pieAlpha);
    pie.moveTo(0, 0);
    pie.lineTo(0, -radius_);
    for (int32_t i = 1; i <= curves; ++i) {
        const Point control = onCircle(controlRadius, (i - 0.5) * span), end = onCircle(radius_, i * span);
        pie.curveTo(control.x, control.y, end.x, end.y);
    }
    pie.endFill();
}

// The radius is half the square's diagonal, cut to a whole number: a half size of 20 gives 28.
CoolTimerRect::CoolTimerRect(double halfSize)
    : CoolTimer(std::trunc(halfSize * std::numbers::sqrt2)),
      square_{-halfSize, -halfSize, 2 * halfSize, 2 * halfSize} {}

void CoolTimerRect::construct() {
    CoolTimer::construct();
    const auto clip = ui::UiUtils::getShapeRect(square_.width, square_.height);
    clip->moveTo(square_.x, square_.y);
    addChild(clip);
    pie_->setMask(clip);
}

} // namespace widgets

// The grey pie over an icon that shows a running cool-down. Its origin is the pie's centre.
#pragma once

#include "platform/core/Clock.h"
#include "platform/display/Container.h"
#include "platform/display/Picture.h"

namespace widgets {

class CoolTimer : public platform::Container {
public:
    explicit CoolTimer(double radius) : radius_(radius) {}
    void construct() override;

    int32_t cdID = 0; // the skill whose "isCooling" is cleared at the end; 0: none

    // Starts a cool-down, of which a part may have passed already. A length of 0 does nothing.
    void play(double totalMilliseconds, double spentMilliseconds = 0);
    // Goes on after pause(). The time in between counts as spent.
    void play();
    void pause(); // the pie stays
    void stop();  // the pie goes; the skill is left as it is
    bool playing() const { return interval_ != 0; }
    // How much of the disc is grey, in degrees.
    int32_t angle() const { return angle_; }

protected:
    platform::Ref<platform::Shape> pie_ = platform::make<platform::Shape>();

private:
    void step();
    void drawPie(int32_t angle);

    double radius_;
    double totalTime_ = 0, start_ = 0;
    int32_t angle_ = 0;
    platform::Clock::Timer interval_ = 0;
};

// The same sweep over a square icon.
class CoolTimerRect : public CoolTimer {
public:
    explicit CoolTimerRect(double halfSize);
    void construct() override;

    // The square, although the pie reaches beyond it.
    platform::Rect contentBounds() const override { return square_; }

private:
    platform::Rect square_;
};

} // namespace widgets

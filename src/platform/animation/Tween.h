// Moves numbers of an object from one value to another over some seconds, along an easing curve.
//
//     auto tween = make<Tween>(icon.get(), 0.5, Transitions::EASE_OUT);
//     tween->moveTo(40, 80);
//     tween->setOnComplete({this, &Toolbar::iconArrived});
//     juggler().add(tween);
#pragma once

#include "platform/animation/IAnimatable.h"
#include "platform/animation/Transitions.h"
#include "platform/core/Callback.h"

#include <limits>

namespace platform {

class Tween final : public TimedAnimation {
public:
    // The target is not kept alive; the tween ends with it, without completing.
    explicit Tween(Object* target, double seconds, std::string_view transition = Transitions::LINEAR) {
        reset(target, seconds, transition);
    }
    // Back to the first state with new values, for a tween that is used again.
    Tween* reset(Object* target, double seconds, std::string_view transition = Transitions::LINEAR);

    // The start value of a number that is given none is read when the tween starts.
    static constexpr double fromNow = std::numeric_limits<double>::quiet_NaN();
    // A number of a display object: x, y, alpha, scaleX, scaleY, rotation, width or height.
    void animate(std::string_view property, double end, double start = fromNow);
    // A number of any other kind. Both functions are only called while the target lives.
    void animate(std::function<double()> read, std::function<void(double)> write, double end,
                 double start = fromNow);
    void scaleTo(double scale); // starts at 1, whatever the scale is
    void moveTo(double x, double y);
    void fadeTo(double alpha);

    double delay() const { return delay_; }
    void setDelay(double seconds);
    bool roundToInt() const { return roundToInt_; }
    void setRoundToInt(bool flag) { roundToInt_ = flag; }
    void setOnStart(Callback<> call) { onStart_ = std::move(call); }
    void setOnUpdate(Callback<> call) { onUpdate_ = std::move(call); }
    void setOnComplete(Callback<> call) { onComplete_ = std::move(call); }

    void advanceTime(double seconds) override;

    bool isComplete() const { return currentTime_ >= totalTime_; }
    Object* target() const { return target_.get(); }
    const std::string& transition() const { return transition_; }
    double totalTime() const { return totalTime_; }
    double currentTime() const { return currentTime_; } // below 0 while the delay runs

private:
    struct Property {
        std::function<double()> read;
        std::function<void(double)> write;
        double start, end;
    };

    Weak<Object> target_;
    std::string transition_;
    std::vector<Property> properties_;
    Callback<> onStart_, onUpdate_, onComplete_;
    double totalTime_ = 0, currentTime_ = 0, delay_ = 0;
    bool roundToInt_ = false, started_ = false;
};

} // namespace platform

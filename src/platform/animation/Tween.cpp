#include "platform/animation/Tween.h"

#include "platform/core/Log.h"
#include "platform/core/Numbers.h"
#include "platform/display/DisplayObject.h"

namespace platform {

Tween* Tween::reset(Object* target, double seconds, std::string_view transition) {
    target_ = target;
    transition_ = transition;
    totalTime_ = std::max(0.0001, seconds);
    currentTime_ = delay_ = 0;
    roundToInt_ = started_ = false;
    onStart_ = onUpdate_ = onComplete_ = nullptr;
    properties_.clear();
    return this;
}

void Tween::animate(std::function<double()> read, std::function<void(double)> write, double end,
                    double start) {
    if (target()) properties_.push_back({std::move(read), std::move(write), start, end});
}

void Tween::animate(std::string_view property, double end, double start) {
    using D = DisplayObject;
    static constexpr struct {
        std::string_view name;
        double (D::*read)() const;
        void (D::*write)(double);
    } table[] = {
        {"x", &D::x, &D::setX},
        {"y", &D::y, &D::setY},
        {"alpha", &D::alpha, &D::setAlpha},
        {"scaleX", &D::scaleX, &D::setScaleX},
        {"scaleY", &D::scaleY, &D::setScaleY},
        {"rotation", &D::rotation, &D::setRotation},
        {"width", &D::width, &D::setWidth},
        {"height", &D::height, &D::setHeight},
    };
    if (!target()) return;
    auto* object = dynamic_cast<D*>(target());
    for (const auto& entry : table) {
        if (!object || entry.name != property) continue;
        animate([object, &entry] { return (object->*entry.read)(); },
                [object, &entry](double value) { (object->*entry.write)(value); }, end, start);
        return;
    }
    logWarn("a tween's target has no \"" + std::string(property) + '"');
}

void Tween::scaleTo(double scale) {
    animate("scaleX", scale, 1);
    animate("scaleY", scale, 1);
}

void Tween::moveTo(double x, double y) {
    animate("x", x);
    animate("y", y);
}

void Tween::fadeTo(double alpha) {
    animate("alpha", alpha);
}

void Tween::setDelay(double seconds) {
    currentTime_ += delay_ - seconds;
    delay_ = seconds;
}

void Tween::advanceTime(double seconds) {
    if (seconds == 0) return;
    const Ref<Object> target = target_.lock();
    if (!target) {
        leaveJuggler();
        return;
    }
    const double previous = currentTime_;
    currentTime_ += seconds;
    if (currentTime_ < 0 || previous >= totalTime_) return;
    if (!std::exchange(started_, true)) onStart_();

    const double ratio = std::min(totalTime_, currentTime_) / totalTime_;
    const Transitions::Curve* curve = Transitions::getTransition(transition_);
    const double eased = curve ? (*curve)(ratio) : ratio;
    // By index: a setter may reach code that changes the tween.
    for (size_t i = 0; i < properties_.size(); ++i) {
        Property& p = properties_[i];
        if (std::isnan(p.start)) {
            p.start = p.read();
            if (std::isnan(p.start)) p.start = 0;
        }
        const double value = p.start + eased * (p.end - p.start);
        const auto write = p.write;
        write(roundToInt_ ? roundHalfUp(value) : value);
    }
    onUpdate_();
    if (previous < totalTime_ && isComplete()) {
        const auto done = onComplete_;
        leaveJuggler();
        done();
    }
}

} // namespace platform

#include "platform/animation/Transitions.h"

#include <cmath>
#include <map>
#include <numbers>
#include <string>

namespace platform {

namespace {

double easeIn(double t) {
    return t * t * t;
}

double easeOut(double t) {
    const double u = t - 1;
    return u * u * u + 1;
}

constexpr double overshoot = 1.70158;

double easeInBack(double t) {
    return t * t * ((overshoot + 1) * t - overshoot);
}

double easeOutBack(double t) {
    const double u = t - 1;
    return u * u * ((overshoot + 1) * u + overshoot) + 1;
}

constexpr double period = 0.3;

double swing(double t) {
    return std::sin((t - period / 4) * 2 * std::numbers::pi / period);
}

double easeInElastic(double t) {
    if (t == 0 || t == 1) return t;
    const double u = t - 1;
    return -std::pow(2, 10 * u) * swing(u);
}

double easeOutElastic(double t) {
    if (t == 0 || t == 1) return t;
    return std::pow(2, -10 * t) * swing(t) + 1;
}

double easeOutBounce(double t) {
    constexpr double k = 7.5625, d = 2.75;
    const auto hop = [&](double middle, double height) {
        const double u = t - middle / d;
        return k * u * u + height;
    };
    if (t < 1 / d) return hop(0, 0);
    if (t < 2 / d) return hop(1.5, 0.75);
    if (t < 2.5 / d) return hop(2.25, 0.9375);
    return hop(2.625, 0.984375);
}

double easeInBounce(double t) {
    return 1 - easeOutBounce(1 - t);
}

// One curve for the first half of the time, another for the second.
template <double (*first)(double), double (*second)(double)>
double combined(double t) {
    return t < 0.5 ? 0.5 * first(2 * t) : 0.5 * second(2 * t - 1) + 0.5;
}

using Curves = std::map<std::string, Transitions::Curve, std::less<>>;

Curves& curves() {
    using T = Transitions;
    static Curves table = [] {
        Curves c;
        const auto add = [&](std::string_view name, double (*curve)(double)) { c.emplace(name, curve); };
        add(T::LINEAR, [](double t) { return t; });
        add(T::EASE_IN, easeIn);
        add(T::EASE_OUT, easeOut);
        add(T::EASE_IN_OUT, combined<easeIn, easeOut>);
        add(T::EASE_OUT_IN, combined<easeOut, easeIn>);
        add(T::SINE_IN, [](double t) { return 1 - std::cos(t * std::numbers::pi / 2); });
        add(T::SINE_OUT, [](double t) { return std::sin(t * std::numbers::pi / 2); });
        add(T::EASE_IN_BACK, easeInBack);
        add(T::EASE_OUT_BACK, easeOutBack);
        add(T::EASE_IN_OUT_BACK, combined<easeInBack, easeOutBack>);
        add(T::EASE_OUT_IN_BACK, combined<easeOutBack, easeInBack>);
        add(T::EASE_IN_ELASTIC, easeInElastic);
        add(T::EASE_OUT_ELASTIC, easeOutElastic);
        add(T::EASE_IN_OUT_ELASTIC, combined<easeInElastic, easeOutElastic>);
        add(T::EASE_OUT_IN_ELASTIC, combined<easeOutElastic, easeInElastic>);
        add(T::EASE_IN_BOUNCE, easeInBounce);
        add(T::EASE_OUT_BOUNCE, easeOutBounce);
        add(T::EASE_IN_OUT_BOUNCE, combined<easeInBounce, easeOutBounce>);
        add(T::EASE_OUT_IN_BOUNCE, combined<easeOutBounce, easeInBounce>);
        return c;
    }();
    return table;
}

} // namespace

const Transitions::Curve* Transitions::getTransition(std::string_view name) {
    const auto found = curves().find(name);
    return found == curves().end() ? nullptr : &found->second;
}

void Transitions::register_(std::string_view name, Curve curve) {
    curves().insert_or_assign(std::string(name), std::move(curve));
}

} // namespace platform

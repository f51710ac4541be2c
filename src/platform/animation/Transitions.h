// The named easing curves: each maps the progress of an animation, 0 to 1, to an eased one.
#pragma once

#include <functional>
#include <string_view>

namespace platform {

struct Transitions {
    Transitions() = delete;

    static constexpr std::string_view LINEAR = "linear";
    static constexpr std::string_view EASE_IN = "easeIn";
    static constexpr std::string_view EASE_OUT = "easeOut";
    static constexpr std::string_view EASE_IN_OUT = "easeInOut";
    static constexpr std::string_view EASE_OUT_IN = "easeOutIn";
    static constexpr std::string_view SINE_IN = "sineIn"; // gentler
    static constexpr std::string_view SINE_OUT = "sineOut";
    static constexpr std::string_view EASE_IN_BACK = "easeInBack";
    static constexpr std::string_view EASE_OUT_BACK = "easeOutBack";
    static constexpr std::string_view EASE_IN_OUT_BACK = "easeInOutBack";
    static constexpr std::string_view EASE_OUT_IN_BACK = "easeOutInBack";
    static constexpr std::string_view EASE_IN_ELASTIC = "easeInElastic";
    static constexpr std::string_view EASE_OUT_ELASTIC = "easeOutElastic";
    static constexpr std::string_view EASE_IN_OUT_ELASTIC = "easeInOutElastic";
    static constexpr std::string_view EASE_OUT_IN_ELASTIC = "easeOutInElastic";
    static constexpr std::string_view EASE_IN_BOUNCE = "easeInBounce";
    static constexpr std::string_view EASE_OUT_BOUNCE = "easeOutBounce";
    static constexpr std::string_view EASE_IN_OUT_BOUNCE = "easeInOutBounce";
    static constexpr std::string_view EASE_OUT_IN_BOUNCE = "easeOutInBounce";

    using Curve = std::function<double(double)>;
    // The curve of that name, or null.
    static const Curve* getTransition(std::string_view name);
    // Adds a curve, or replaces the one of that name for every tween that uses it.
    static void register_(std::string_view name, Curve curve);
};

} // namespace platform

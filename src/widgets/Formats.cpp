/*
 * Turns counts, hundredths of a percent and seconds into display text, and wraps text in colour
 * markup.
 */
#include "widgets/Formats.h"

#include "platform/core/Numbers.h"
#include "platform/utils/TimerUtils.h"
#include "widgets/Texts.h"

namespace widgets {

using platform::TimerUtils;

std::string outOf(int64_t value, int64_t limit) {
    return std::to_string(value) + "/" + std::to_string(limit);
}

std::string twoDigits(int64_t number) {
    // Pads but never cuts: 123 stays "123".
    return (number < 10 ? "0" : "") + std::to_string(number);
}

std::string percentText(int32_t hundredths) {
    // The floating-point divisor keeps the fraction; whole-number division would turn 1250 into
    // 12.
    return platform::numberText(hundredths / 100.0) + "%";
}

std::string clockText(int64_t seconds) {
    // showTime() is given milliseconds, so 65 seconds go in as 65000 and -5 as 0.
    return TimerUtils::showTime(std::max<int64_t>(seconds, 0) * 1000);
}

std::string shortClockText(int64_t seconds) {
    return TimerUtils::showTime(std::max<int64_t>(seconds, 0) * 1000, "mm:ss");
}

std::string inColour(uint32_t rgb, int64_t number) {
    return inColour(rgb, std::to_string(number));
}

std::string redIf(bool unmet, const std::string& text) {
    return unmet ? inColour(colours::red, text) : text;
}

std::string redIf(bool unmet, int64_t number) {
    return redIf(unmet, std::to_string(number));
}

} // namespace widgets

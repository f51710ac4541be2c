#include "platform/core/Numbers.h"

#include <fast_float/fast_float.h>

#include <charconv>
#include <cmath>
#include <limits>

namespace platform {

int32_t toInt(double value) {
    if (value > -2147483649.0 && value < 2147483648.0) return static_cast<int32_t>(value);
    if (!std::isfinite(value)) return 0;
    const double wrapped = std::fmod(std::trunc(value), 4294967296.0);
    return static_cast<int32_t>(static_cast<uint32_t>(static_cast<int64_t>(wrapped)));
}

int32_t roundHalfUp(double value) {
    return toInt(std::floor(value + 0.5));
}

std::string numberText(double value) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
    if (value == 0) return "0";
    char buffer[400];
    const double size = std::fabs(value);
    const auto format =
        size >= 1e-6 && size < 1e21 ? std::chars_format::fixed : std::chars_format::scientific;
    const auto end = std::to_chars(buffer, buffer + sizeof buffer, value, format).ptr;
    return std::string(buffer, end);
}

std::string hexText(uint32_t value) {
    char buffer[8];
    return std::string(buffer, std::to_chars(buffer, buffer + sizeof buffer, value, 16).ptr);
}

double parseNumber(std::string_view text) {
    const auto blank = " \t\r\n";
    const size_t first = text.find_first_not_of(blank);
    if (first == std::string_view::npos) return 0;
    text = text.substr(first, text.find_last_not_of(blank) - first + 1);
    if (text.starts_with("0x") || text.starts_with("0X")) {
        uint64_t whole = 0;
        const auto [end, error] = std::from_chars(text.data() + 2, text.data() + text.size(), whole, 16);
        return error == std::errc{} && end == text.data() + text.size()
                   ? static_cast<double>(whole)
                   : std::numeric_limits<double>::quiet_NaN();
    }
    if (text.front() == '+') text.remove_prefix(1);
    double value = 0;
    const auto [end, error] = fast_float::from_chars(text.data(), text.data() + text.size(), value);
    // Numbers too large or too small become infinite or 0. Newer versions of fast_float report that, too.
    if (text.empty() || error == std::errc::invalid_argument || end != text.data() + text.size())
        return std::numeric_limits<double>::quiet_NaN();
    return value;
}

uint32_t parseColour(std::string_view text) {
    if (text.starts_with('#'))
        text.remove_prefix(1);
    else if (text.starts_with("0x") || text.starts_with("0X"))
        text.remove_prefix(2);
    uint32_t value = 0;
    std::from_chars(text.data(), text.data() + text.size(), value, 16);
    return value;
}

} // namespace platform

// The one way from real numbers to whole ones and from numbers to text.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace platform {

// Cuts the fraction and wraps at 32 bits; not-a-number and the infinities give 0.
int32_t toInt(double value);
inline uint32_t toUint(double value) {
    return static_cast<uint32_t>(toInt(value));
}
// Nearest whole number, halves up (also below zero: -0.5 gives 0).
int32_t roundHalfUp(double value);

// The shortest decimal text that reads back as the same number, without an exponent below 1e21.
std::string numberText(double value);
// Lower-case hexadecimal digits without leading zeros.
std::string hexText(uint32_t value);
// The number that a text holds, blanks around it allowed ("" gives 0); not-a-number when it holds none.
double parseNumber(std::string_view text);
// A colour from "#rrggbb", "0xrrggbb" or bare hexadecimal digits; fewer digits are the lower ones.
uint32_t parseColour(std::string_view text);

} // namespace platform

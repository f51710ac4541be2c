// The ways in which the game writes numbers and durations.
#pragma once

#include <cstdint>
#include <string>

namespace widgets {

// "120/5000".
std::string outOf(int64_t value, int64_t limit);
// "07".
std::string twoDigits(int64_t number);
// "12.5%" for 1250.
std::string percentText(int32_t hundredths);

// A countdown as "01:02:05" or as "62:05". One that has run out shows zeros.
std::string clockText(int64_t seconds);
std::string shortClockText(int64_t seconds);

// Markup that shows a number in a colour.
std::string inColour(uint32_t rgb, int64_t number);
// Markup that is red while a requirement is unmet. Otherwise the text is returned as it is.
std::string redIf(bool unmet, const std::string& text);
std::string redIf(bool unmet, int64_t number);

} // namespace widgets

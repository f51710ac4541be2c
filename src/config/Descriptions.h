// Descriptions whose numbers depend on a level. They hold placeholders, a number between two "@", that are
// filled in when they are shown.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace config {

// Replaces each placeholder by what `value` says for its number; `index` counts the placeholders from 1. One
// without a number becomes nothing.
std::string fillPlaceholders(std::string_view text,
                             const std::function<std::string(int32_t number, int32_t index)>& value);

// A value as descriptions show it, and what the next level adds to it, with its sign.
std::string shownValue(double value);
std::string shownStep(double step);

} // namespace config

// Rules of the auto-play settings: the range slider's scale, and the count of automatic revives.
#pragma once

#include <cstdint>
#include <string>

namespace modules::autoPlay::AutoLogic {

inline constexpr int32_t MIN = 5, MAX = 25; // the search range, in cells

// A slider's position runs from 0 to 1.
int32_t changePosToRange(double position);
double changeRangeToPos(double range);
std::string getRangeTxt(double position);

bool ifCanRelive();
// Spends one automatic revive. Edits of an open settings page are saved with it.
void ReliveNumMinus();

} // namespace modules::autoPlay::AutoLogic

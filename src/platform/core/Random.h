// The program's only source of chance. Uniform, and the same every time when it is seeded.
#pragma once

#include <cstdint>

namespace platform {

// At least 0, below 1.
double randomUnit();
// A whole number from 0 to below `count`; 0 when there is nothing to choose from.
int randomBelow(int count);
// From here on the same numbers come in the same order.
void seedRandom(uint64_t seed);

} // namespace platform

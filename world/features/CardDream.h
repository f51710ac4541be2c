// A player's results in the card dream's current period, which its rankings show.
#pragma once

#include <cstdint>

namespace world::dream {

struct Record {
    int32_t fights = 0, highestLevel = 0, score = 0;
};

} // namespace world::dream

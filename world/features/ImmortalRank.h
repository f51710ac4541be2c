// The immortal rank, for the kalpa that leads from one order to the next.
#pragma once

#include "world/World.h"

namespace config {
struct FlyLevCfgVo;
}

namespace world {

struct ImmortalRank {
    int32_t order = 0, level = 0, bless = 0; // order 0: not begun

    // The row of the point at which he stands; null without a rank and after the last order.
    const config::FlyLevCfgVo* point() const;
};

void setImmortalRank(Player& player, ImmortalRank rank);

} // namespace world

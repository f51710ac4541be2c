// The hero's VIP level, which follows from his VIP points, and the bag size that it grants.
#pragma once

#include <cstdint>

namespace stores {

int32_t vipLevel(); // 0 without a hero
// Bag slots at a VIP level; 0 when the VIP table has no such row.
int32_t getVipBagNum(int32_t level);

} // namespace stores

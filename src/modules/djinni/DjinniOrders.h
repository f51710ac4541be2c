// How far the hero has come through the orders of the immortal rank.
#pragma once

#include <cstdint>
#include <vector>

namespace net {
struct FlyRoleVo;
}

namespace modules::djinni {

// Null without a record. Every update replaces it, so the pointer must not be kept.
const net::FlyRoleVo* heroRank();
// The hero's order, at most the highest; 0 without a record.
uint32_t shownOrder();

// The orders from 1 to the hero's, at most to the highest.
std::vector<int32_t> getOrderIds();
// How much of an order is lit, from 0 to 1.
double getOrderProgress(uint32_t order);
// The point of an order that the advance page shows first.
uint32_t getOrderLevel(uint32_t order);

} // namespace modules::djinni

// The VIP rules: the hero's level, the points to the next one, and the gifts and privileges of each level.
// Levels above the last have the last one's row; a level that the table lacks has no points and no gifts.
#pragma once

#include <cstdint>
#include <vector>

namespace config {
struct VipDesVo;
}

namespace modules::vip {

struct Prize {
    int32_t itemType = 0, count = 0;
    bool operator==(const Prize&) const = default;
};

namespace VipLogic {

// The hero's VIP level.
int32_t vip();
// The points at which the level after this one begins, and how many of them the hero lacks.
int32_t getLevelMaxExp(int32_t level);
uint32_t getNextLevelSub(int32_t level);

// The prizes of a level's one-time gift and of its daily gift. The table entry "0" gives item type 0.
std::vector<Prize> getVipLevelAward(int32_t level);
std::vector<Prize> getVipDayAward(int32_t level);
// The levels that have a daily gift, ascending.
std::vector<int32_t> getVipDayAwardList();
bool vipLevelGiftIsGet(int32_t level);
bool vipDayGiftIsGet(int32_t level);

// The rows of the privilege table, in the order in which they are shown.
std::vector<const config::VipDesVo*> vipConfigData();
// The level from which equipment is strengthened without a cool-down, and whether the hero has reached it.
int32_t getQHNoCdVip();
bool isQHNoCD();

} // namespace VipLogic

} // namespace modules::vip

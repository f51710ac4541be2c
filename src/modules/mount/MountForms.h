// The forms that a mount reaches by advancing and by flying up, their bonuses, and the texts about them.
#pragma once

#include "modules/mount/MountNetAction.h"

#include <array>
#include <string>

namespace config {
struct MriageStaticVo;
struct PetVo;
} // namespace config

namespace modules::mount {

// The hero's mount, or null. Every full record replaces it, so the pointer must not be kept.
const config::PetVo* curMount();

// The form of an advance level; null if the tables lack it.
const config::MriageStaticVo* formOfLevel(int32_t level);

inline constexpr std::array<std::string_view, 5> bonusNames = {"生命", "法力", "攻击", "防御", "攻击强化"};
// The last slot holds hundredths of a percent.
std::string bonusText(size_t slot, int64_t value);

// Where a mount stands on one of the two ways.
struct BlessProgress {
    int32_t level = 0;
    bool capped = false;
    int32_t value = 0, maximum = 0, threshold = 0;
    const config::MriageStaticVo* target = nullptr; // null if the tables lack it
    int32_t targetItem = 0;                         // the item that names the target form
    // By slot: the sums of all forms reached, with their names, and what the next form adds.
    std::array<std::string, bonusNames.size()> currentBonuses, nextBonuses;
};
// Without a mount it holds only the default bonuses.
BlessProgress blessProgress(const config::PetVo* mount, BlessKind kind);

// "永久", or the date on which an appearance expires.
std::string expiryText(uint32_t endTime);

} // namespace modules::mount

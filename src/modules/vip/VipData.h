// Which VIP gifts the hero has claimed. Only the server changes these bits.
#pragma once

#include "stores/Store.h"

#include <cstdint>

namespace modules::vip {

struct VipData {
    uint32_t vipLevelGiftState = 0; // bit L - 1: the level gift of VIP L
    uint32_t vipGiftState = 0;      // bit L + 7: today's gift of VIP L
};

inline VipData& vipData() {
    return stores::theStore<VipData>();
}

} // namespace modules::vip

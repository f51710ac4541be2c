// What shaking the money tree costs and gives. The prices are paid as widgets::Price::giftThenIngots.
#pragma once

#include <cstdint>

namespace net {
struct CoinsTreeRecordVo;
}

namespace modules::coinsTree::CoinsTreeLogic {

// The next shake, and the next ten: coins given, and ingots asked.
int64_t getCoinsAmount();
int64_t getCoinsOnceAmount();
int64_t needCash();
int64_t onceNeedCash();

// What the next fruit gives.
int64_t getFruitCoins();
int64_t getFruitExp();

// A growth record that has arrived, or null. The pointer is valid until the next page arrives.
const net::CoinsTreeRecordVo* getRecordItem(uint32_t recordId);

} // namespace modules::coinsTree::CoinsTreeLogic

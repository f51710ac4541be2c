#include "modules/coinsTree/CoinsTreeLogic.h"

#include "modules/coinsTree/CoinsTreeData.h"

namespace modules::coinsTree::CoinsTreeLogic {

namespace {

int64_t shakes() {
    return coinsTreeData().getCoinsAmount;
}

int64_t priceAfter(int64_t shakesDone) {
    constexpr int64_t step = 2, highest = 20;
    return std::min(step * (shakesDone + 1), highest);
}

int64_t nextFruit() {
    return int64_t(coinsTreeData().fruitLevel) + 1;
}

} // namespace

int64_t getCoinsAmount() {
    return 20'000 + 1'000 * (coinsTreeData().level + shakes());
}

int64_t getCoinsOnceAmount() {
    return 250'000 + 10'000 * (coinsTreeData().level + shakes());
}

int64_t needCash() {
    return priceAfter(shakes());
}

int64_t onceNeedCash() {
    int64_t sum = 0;
    for (int64_t shake = 0; shake < 10; ++shake) sum += priceAfter(shakes() + shake);
    return sum;
}

int64_t getFruitCoins() {
    return 50'000 + 22'000 * nextFruit();
}

int64_t getFruitExp() {
    return 50'000 + 28'000 * nextFruit();
}

const net::CoinsTreeRecordVo* getRecordItem(uint32_t recordId) {
    if (const auto& page = CoinsTreeData::recordReceiveVo)
        for (const net::CoinsTreeRecordVo& record : page->record)
            if (record.id == recordId) return &record;
    return nullptr;
}

} // namespace modules::coinsTree::CoinsTreeLogic

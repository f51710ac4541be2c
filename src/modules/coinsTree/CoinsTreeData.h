// What the server has said about the hero's money tree. The window asks for it each time it opens.
#pragma once

#include "net/messages/AwardMessages.h"
#include "stores/Store.h"

namespace modules::coinsTree {

struct CoinsTreeData : net::CoinsTreeRecords {
    uint32_t exp = 0, level = 0;
    uint32_t fruitLevel = 0;             // fruits claimed; one can be claimed for each level of the tree
    uint32_t getCoinsAmount = 0;         // shakes today
    uint32_t wateringAmount = 0;         // waterings today
    uint32_t wateringCd = 0;             // the server time from which the hero's tree can be watered again
    std::vector<int32_t> friendWatering; // the friends whose trees he has watered today
};

inline CoinsTreeData& coinsTreeData() {
    return stores::theStore<CoinsTreeData>();
}

} // namespace modules::coinsTree

// How the bag's items are sorted into groups and cells, and what refilling the packs costs.
#pragma once

#include <cstdint>
#include <vector>

namespace modules::bag {

namespace BagLogic {

// The ids of the bag's items of one group of ItemSortType, ordered by their rows' `sort`.
std::vector<int32_t> idsOfGroup(int32_t group);
// The same for all groups, one after the other.
std::vector<int32_t> getChatBagDatas();

struct Grid {
    uint32_t columns, rows;
    double gap; // between columns and between rows
    bool operator==(const Grid&) const = default;
};
// The square cells that fit into a size; at least one.
Grid gridFor(double width, double height, double cellSize);

} // namespace BagLogic

namespace QuickBuyHPMPLogic {

// The coins for adding these points to the two packs. The guild that holds the city pays less.
int32_t getMoney(int32_t hp, int32_t mp);

} // namespace QuickBuyHPMPLogic

} // namespace modules::bag

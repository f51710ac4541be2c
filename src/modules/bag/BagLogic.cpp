/*
 * Sorts the bag's items by the sort value of their rows, works out how many cells fit into an
 * area, and prices the refilling of the two packs. The functions keep nothing between calls, but
 * read the bag, the configuration and the hero anew each time.
 */
#include "modules/bag/BagLogic.h"

#include "config/GameConfig.h"
#include "config/RoleRecords.h"
#include "config/StaticRecords.h"
#include "platform/core/Numbers.h"
#include "stores/BagCustomItems.h"
#include "stores/CityWarCustomData.h"
#include "stores/Hero.h"
#include "stores/ItemHelpers.h"

namespace modules::bag {

// Items without a row or a sort value belong to no group. Equal ones stay in their order of arrival.
template <class Test>
static std::vector<int32_t> sortedIds(Test wantsGroup) {
    std::vector<std::pair<int32_t, int32_t>> idsBySort;
    for (const config::ItemVo* const item : stores::CustomPools::bagCustomItems().items()) {
        const config::ItemStaticVo* const row = item->itemStaticVo();
        if (row && row->sort != 0 && wantsGroup(stores::ItemSortType::groupOf(row->sort)))
            idsBySort.emplace_back(row->sort, item->id);
    }
    // Compares the sort value alone. Comparing whole pairs would order equal items by id and lose
    // their order of arrival.
    std::ranges::stable_sort(idsBySort, {}, &std::pair<int32_t, int32_t>::first);
    std::vector<int32_t> ids;
    for (const auto& entry : idsBySort) ids.push_back(entry.second);
    return ids;
}

std::vector<int32_t> BagLogic::idsOfGroup(int32_t group) {
    return sortedIds([group](int32_t other) { return other == group; });
}

std::vector<int32_t> BagLogic::getChatBagDatas() {
    return sortedIds([](int32_t) { return true; });
}

BagLogic::Grid BagLogic::gridFor(double width, double height, double cellSize) {
    constexpr double narrowGap = 10;
    const auto gapOf = [&](int32_t columns) {
        return columns > 1 ? std::floor((width - columns * cellSize) / (columns - 1)) : 0;
    };
    int32_t columns = std::max(platform::toInt(width / cellSize), 1);
    // A width of 300 with cells of 70 first gives 4 columns with a gap of 6. That is below 10, so
    // it becomes 3 columns with a gap of 45, and each row then takes 115.
    if (columns > 1 && gapOf(columns) < narrowGap) --columns;
    const double gap = gapOf(columns);
    return {uint32_t(columns), uint32_t(std::max(platform::toInt(height / (cellSize + gap)), 1)), gap};
}

int32_t QuickBuyHPMPLogic::getMoney(int32_t hp, int32_t mp) {
    constexpr int64_t holderPercent = 60;
    const config::Element pointsPerCoin = config::GameConfig::configXML()["bag"]["quickBuyHpMp"];
    // Each pack is rounded up by itself, so a started coin counts in full.
    const int32_t price = platform::toInt(std::ceil(hp / pointsPerCoin.number("hpBase")) +
                                          std::ceil(mp / pointsPerCoin.number("mpBase")));
    const int32_t holder = stores::CityWarCustomData::getInstance().preSeizeUnityId;
    // Zero means that nobody holds the city. Without this test a hero whose unityId is 0 would get
    // the discount.
    const bool holdsCity = holder != 0 && stores::hero() && stores::hero()->unityId == holder;
    // The product is formed in 64 bits so that it cannot overflow, and the division rounds down: 4
    // coins become 2.
    return holdsCity ? int32_t(price * holderPercent / 100) : price;
}

} // namespace modules::bag

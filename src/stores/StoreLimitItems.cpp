/*
 * Answers questions about the limited offers by filtering the inherited record list on each call,
 * so no separate result has to be kept in step when an offer is added or bought.
 */
#include "stores/StoreLimitItems.h"

#include "config/StaticLookups.h"

namespace stores {

using config::StoreSellVo;

// The `type` of an offer.
constexpr int32_t limitedType = 4, fewType = 5;

std::vector<int32_t> StoreLimitItems::getLimitData() const {
    return idsWhere([](const StoreSellVo& offer) { return offer.type == limitedType; });
}

std::vector<int32_t> StoreLimitItems::getFewData() const {
    return idsWhere([](const StoreSellVo& offer) { return offer.type == fewType; });
}

int32_t StoreLimitItems::getCanBuyLimit() const {
    // Counts unbought offers of whatever type, not just the two listed kinds.
    return int32_t(idsWhere([](const StoreSellVo& offer) { return !offer.isBuy; }).size());
}

config::ShopVo* StoreLimitItems::getStaticShopVo(int32_t id) {
    return config::GoodsConfig::getShopVo(id);
}

} // namespace stores

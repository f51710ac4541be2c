#include "modules/djinni/DjinniOrders.h"

#include "config/FeatureLookups.h"
#include "stores/FlyRoles.h"
#include "stores/Hero.h"

#include <numeric>

namespace modules::djinni {

using config::FlyStaticConfig;

const net::FlyRoleVo* heroRank() {
    return stores::hero() ? stores::CustomPools::flyRoles().getVoById(stores::heroId()) : nullptr;
}

uint32_t shownOrder() {
    return heroRank() ? std::min(heroRank()->order, FlyStaticConfig::getMaxOrder()) : 0;
}

std::vector<int32_t> getOrderIds() {
    std::vector<int32_t> orders(shownOrder());
    std::iota(orders.begin(), orders.end(), 1);
    return orders;
}

double getOrderProgress(uint32_t order) {
    const auto* const rank = heroRank();
    if (!rank) return 0;
    if (order < rank->order) return 1;
    const uint32_t top = FlyStaticConfig::getOrderMaxLev(order);
    return top > 0 ? std::min(1.0, double(rank->level) / top) : 0;
}

uint32_t getOrderLevel(uint32_t order) {
    const auto* const rank = heroRank();
    if (!rank || order > rank->order) return 1;
    const uint32_t top = FlyStaticConfig::getOrderMaxLev(order);
    return order < rank->order ? top : std::min<uint32_t>(rank->level, top);
}

} // namespace modules::djinni

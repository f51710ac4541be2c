/*
 * Both functions fall back to 0, so callers need not check for a hero or a table row first.
 */
#include "stores/VipLevel.h"

#include "config/StaticLookups.h"
#include "stores/Hero.h"

namespace stores {

int32_t vipLevel() {
    return hero() ? config::VipConfig::getVipLevel(hero()->vip) : 0;
}

int32_t getVipBagNum(int32_t level) {
    const config::VipStaticVo* const row = config::VipConfig::getVipStaticVo(level);
    return row ? row->packageamounts : 0;
}

} // namespace stores

// The mall's prices and purchase checks.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace config {
struct ShopVo;
struct StoreSellVo;
} // namespace config

namespace modules::store::StoreLogic {

// The goods ids of a catalogue tab, from 1.
std::vector<int32_t> getStoreData(uint32_t tab);

int32_t bundleSize(const config::ShopVo& goods);
int64_t fullPrice(const config::ShopVo& goods);
int64_t cataloguePrice(const config::ShopVo& goods); // a discount is rounded down
int64_t limitedPrice(const config::ShopVo& goods);   // a discount is rounded up; always in ingots

// These check the purchase of one bundle, ask for confirmation and send it.
void buyFromCatalogue(const config::ShopVo& goods);
void buyLimited(const config::ShopVo& goods, const config::StoreSellVo& offer);

} // namespace modules::store::StoreLogic

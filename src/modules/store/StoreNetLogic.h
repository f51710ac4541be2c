// The mall's requests, and the command for their answers.
#pragma once

#include <cstdint>

namespace net {
struct StoreLimitReceiveVo;
}

namespace modules::store {

// The money types that the mall accepts.
struct PayType {
    static constexpr int32_t GIFT = 4, INGOTS = 5, SCORE = 8;
};

namespace StoreNetLogic {
void getLimitData();
void buy(int32_t goodsId, uint32_t bundles, int32_t itemType, int32_t payType);
} // namespace StoreNetLogic

void storeLimitInfoCommand(const net::StoreLimitReceiveVo& answer);

} // namespace modules::store

// The mall.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct StoreEvent {
    static constexpr std::string_view STORE_LIMIT_INFO = "store_limit_info"; // StoreLimitReceiveVo
};

} // namespace config

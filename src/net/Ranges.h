// Keeps numbers from a server within what they can mean, so that the client can calculate with them.
#pragma once

#include <algorithm>
#include <cstdint>

namespace net {

// Most messages carry a level in 16 bits; some have 32 for it.
constexpr int32_t asLevel(int64_t number) {
    return int32_t(std::clamp<int64_t>(number, 0, INT16_MAX));
}

// The same holds for the coordinates of a cell.
constexpr int32_t asCoordinate(int64_t number) {
    return asLevel(number);
}

// A number of things. The sum and the difference of two fit into 32 bits.
constexpr int32_t asCount(int64_t number) {
    return int32_t(std::clamp<int64_t>(number, 0, 1'000'000'000));
}

} // namespace net

// The eight directions, as the keys of a number pad lie.
#pragma once

#include <array>
#include <cstdint>

namespace engine {

struct Dir {
    static constexpr uint32_t NULL_ = 0;
    static constexpr uint32_t LBOTTOM = 1;
    static constexpr uint32_t BOTTOM = 2; // how an object stands that has no other direction
    static constexpr uint32_t RBOTTOM = 3;
    static constexpr uint32_t LEFT = 4;
    static constexpr uint32_t RIGHT = 6;
    static constexpr uint32_t LTOP = 7;
    static constexpr uint32_t TOP = 8;
    static constexpr uint32_t RTOP = 9;

    // The direction in which a sheet that draws only four of them shows each.
    static constexpr std::array<uint32_t, 10> DIRMAPPING{0, 4, 2, 6, 4, 5, 6, 4, 8, 6};
};

} // namespace engine

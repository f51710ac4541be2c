// Directions in which widgets lay things out.
#pragma once

#include <cstdint>

namespace ui {

struct UiFrameworkConfig {
    static constexpr uint32_t DIR_H = 0; // side by side
    static constexpr uint32_t DIR_V = 1; // one below the other
    static constexpr uint32_t DIR_D = 0; // a list drops down
    static constexpr uint32_t DIR_U = 1; // or up
};

} // namespace ui

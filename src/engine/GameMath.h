// Small tests with numbers.
#pragma once

#include <cstdint>
#include <numbers>

namespace engine {

constexpr double deg2rad(double degrees) {
    return degrees / 180 * std::numbers::pi;
}

struct GameMath {
    GameMath() = delete;

    // Whether a point lies in the ellipse around 0, 0 with these half axes.
    static bool inOval(uint32_t x, uint32_t y, uint32_t a, uint32_t b) {
        const double a2 = double(a) * a, b2 = double(b) * b;
        return b2 * x * x + a2 * y * y <= a2 * b2;
    }
    // Whether a distance is within a radius, given as two of which the product counts.
    static bool lineDistance(uint32_t dx, uint32_t dy, uint32_t a, uint32_t b) {
        return double(dx) * dx + double(dy) * dy <= double(a) * b;
    }
    // A chance of one in n; k is the number that wins, from 1 to n.
    static bool random(uint32_t n, int32_t k);
};

} // namespace engine

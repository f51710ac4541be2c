// Smooth random values that are the same every time.
#pragma once

#include <cmath>
#include <cstdint>

namespace art {

// A value from 0 to 1 for a pair of whole numbers.
inline double chance(int x, int y, int seed = 0) {
    uint32_t h = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + uint32_t(seed) * 2246822519u;
    h = (h ^ (h >> 13)) * 1274126177u;
    return double((h ^ (h >> 16)) & 0xffffff) / 0xffffff;
}

// Changes slowly: by one hill or valley for each unit.
inline double noise(double x, double y, int seed = 0) {
    const int ix = int(std::floor(x)), iy = int(std::floor(y));
    double fx = x - ix, fy = y - iy;
    fx *= fx * (3 - 2 * fx), fy *= fy * (3 - 2 * fy);
    const double top = chance(ix, iy, seed) * (1 - fx) + chance(ix + 1, iy, seed) * fx;
    const double low = chance(ix, iy + 1, seed) * (1 - fx) + chance(ix + 1, iy + 1, seed) * fx;
    return top * (1 - fy) + low * fy;
}

inline double smooth(double from, double to, double v) {
    v = (v - from) / (to - from);
    v = v < 0 ? 0 : v > 1 ? 1 : v;
    return v * v * (3 - 2 * v);
}

} // namespace art

#include "engine/Bessel.h"

#include "platform/core/Numbers.h"

namespace engine {

using platform::Point;

// A cubic curve whose two inner points are the same one: a fifth of the way on, and raised. Servers and other
// players' clients know the same points, so the order of the sums is kept, down to the last bit.
std::vector<Cell> Bessel::getBessel(Point from, Point to, uint32_t height) {
    const Point pull{0.8 * from.x + 0.2 * to.x, 0.8 * from.y + 0.2 * to.y - height};
    const auto axis = [](double a, double c, double b) {
        constexpr int last = LENGTH - 1;
        std::array<double, LENGTH> values{};
        for (int i = 0; i < 3; ++i) {
            const double t = double(i) / last;
            const auto weight = [t](int binomial, int power) {
                return binomial * std::pow(1 - t, 3 - power) * std::pow(t, power);
            };
            values[i] = weight(1, 0) * a + weight(3, 1) * c + weight(3, 2) * c + weight(1, 3) * b;
        }
        const double third = 6 * (3 * c - 3 * c - a + b) / (last * last * last);
        double first = values[2] - values[1], second = first - (values[1] - values[0]);
        for (int i = 3; i < LENGTH; ++i) {
            second += third;
            first += second;
            values[i] = values[i - 1] + first;
        }
        return values;
    };
    const auto x = axis(from.x, pull.x, to.x), y = axis(from.y, pull.y, to.y);
    std::vector<Cell> points(LENGTH);
    for (int i = 0; i < LENGTH; ++i) points[i] = {platform::toInt(x[i]), platform::toInt(y[i])};
    return points;
}

} // namespace engine

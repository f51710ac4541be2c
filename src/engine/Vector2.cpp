/*
 * Turns differences between points or cells into direction codes, angles and offsets, and back,
 * mostly through small tables indexed by the code. On the screen 8 is up, 2 down, 4 left and 6
 * right, while y grows downwards. Nothing here keeps state.
 */
#include "engine/Vector2.h"

#include "engine/GameMath.h"
#include "platform/core/Numbers.h"

#include <numbers>

namespace engine {

using platform::Point;
using platform::roundHalfUp;
using platform::toInt;

double Vector2::getRotation(double x1, double y1, double x2, double y2) {
    return std::atan2(y2 - y1, x2 - x1) * 180 / std::numbers::pi;
}

int Vector2::getRotationByDir(uint32_t dir) {
    static constexpr int degrees[10] = {0, 157, 90, 23, 180, 0, 0, -157, -90, -23};
    // Codes without a direction give 0, the same angle as 6.
    return dir < std::size(degrees) ? degrees[dir] : 0;
}

uint32_t Vector2::directionByTan(double x1, double y1, double x2, double y2) {
    static const double flat = std::tan(std::numbers::pi / 8), steep = std::tan(3 * std::numbers::pi / 8);
    const double dx = x2 - x1, dy = y2 - y1;
    // Equal points must leave here, as 0 / 0 has no slope. With dx alone 0 the slope is infinite
    // and counts as steep.
    if (dx == 0 && dy == 0) return 4;
    // Borders belong to the upright directions.
    const double slope = std::abs(dy / dx);
    if (slope >= steep) return dy < 0 ? 8 : 2;
    // Towards (100, 30) from the origin the slope is 0.3, below about 0.414, which gives 6.
    if (slope <= flat) return dx > 0 ? 6 : 4;
    return dx > 0 ? (dy < 0 ? 9 : 3) : (dy < 0 ? 7 : 1);
}

Point Vector2::moveIncrement(Point from, Point to, double step) {
    const double length = platform::distance(from, to);
    if (length == 0) return {};
    // From (0, 0) to (30, 40) with step 10 the part is 0.2 and the result (6, 8). A step longer
    // than the way overshoots.
    const double part = step / length;
    return {double(toInt((to.x - from.x) * part)), double(toInt((to.y - from.y) * part))};
}

Point Vector2::getEndPoint(Point point, uint32_t dir, double distance) {
    static constexpr int degrees[10] = {0, 207, 270, 333, 180, 0, 0, 153, 90, 27};
    const double angle = deg2rad(dir < std::size(degrees) ? degrees[dir] : 0);
    // The signs turn the point to the opposite side: direction 6 and distance 100 lead from (500,
    // 300) to (400, 300).
    return {point.x - roundHalfUp(distance * std::cos(angle)),
            point.y + roundHalfUp(distance * std::sin(angle))};
}

std::vector<Point> Vector2::countPointsByDistance(Point p1, Point p2, uint32_t count) {
    std::vector<Point> points;
    points.reserve(count);
    for (uint32_t i = 0; i < count; ++i) {
        // With count 4, p1 at x 0 and p2 at x 100, x runs 100, 75, 50, 25.
        const double f = double(i) / count;
        points.push_back({f * p1.x + (1 - f) * p2.x, f * p1.y + (1 - f) * p2.y});
    }
    return points;
}

uint32_t Vector2::getDirectionByTile(int x1, int y1, int x2, int y2) {
    // By how x and y change: less, not at all, more.
    static constexpr uint32_t table[3][3] = {{4, 7, 8}, {1, 2, 9}, {2, 3, 6}};
    const auto change = [](uint32_t from, uint32_t to) { return 1 + (to > from) - (to < from); };
    // Reverses DELTA_X and DELTA_Y: x more and y less gives 2. The same cell gives 2 as well.
    return table[change(x1, x2)][change(y1, y2)];
}

uint32_t Vector2::getDistanceTile(int x1, int y1, int x2, int y2) {
    return static_cast<uint32_t>(std::max(std::abs(x1 - x2), std::abs(y1 - y2)));
}

uint32_t Vector2::getReverseDirection(uint32_t dir) {
    // Opposite codes add up to 10.
    return dir >= 1 && dir <= 9 ? 10 - dir : 5;
}

std::vector<uint32_t> Vector2::getNearDirs(uint32_t dir) {
    static constexpr uint32_t clockwise[] = {8, 9, 6, 3, 2, 1, 4, 7};
    for (size_t i = 0; i < 8; ++i)
        if (clockwise[i] == dir) return {clockwise[(i + 1) % 8], clockwise[(i + 7) % 8]};
    return {};
}

} // namespace engine

// Directions between points of the map and between its cells. Codes are those of Dir.
#pragma once

#include "platform/display/Geometry.h"

#include <array>
#include <cstdint>
#include <vector>

namespace engine {

struct Cell {
    int x = 0, y = 0;
    bool operator==(const Cell&) const = default;
};

struct Vector2 {
    Vector2() = delete;
    using Point = platform::Point;

    // The neighbour in each direction, by code.
    static constexpr std::array<int, 11> DELTA_X{0, 0, 1, 1, -1, 0, 1, -1, -1, 0, 0};
    static constexpr std::array<int, 11> DELTA_Y{0, -1, -1, 0, -1, 0, 1, 0, 1, 1, 0};

    // Map pixels. Angles are in degrees and turn downwards.
    static double getRotation(double x1, double y1, double x2, double y2);
    static int getRotationByDir(uint32_t dir);
    static uint32_t directionByTan(double x1, double y1, double x2, double y2);
    // The way of one step towards a point, in whole pixels.
    static Point moveIncrement(Point from, Point to, double step);
    // The point at a distance on the side away from the direction.
    static Point getEndPoint(Point point, uint32_t dir, double distance);
    // Points from p2 on towards p1, which is not among them.
    static std::vector<Point> countPointsByDistance(Point p1, Point p2, uint32_t count);

    // Cells.
    static uint32_t getDirectionByTile(int x1, int y1, int x2, int y2);
    static uint32_t getDistanceTile(int x1, int y1, int x2, int y2);
    static Cell getNextPos(int x, int y, uint32_t dir) { return neighbour(x, y, dir, 1); }
    static Cell getNextOneTile(int x, int y, uint32_t dir) { return neighbour(x, y, dir, -1); } // behind
    static Cell getNextTwoTile(int x, int y, uint32_t dir) { return neighbour(x, y, dir, -2); }

    static uint32_t getReverseDirection(uint32_t dir); // 5 when there is none
    // The two directions beside one, the clockwise one first.
    static std::vector<uint32_t> getNearDirs(uint32_t dir);

private:
    static Cell neighbour(int x, int y, uint32_t dir, int steps) {
        return dir < DELTA_X.size() ? Cell{x + steps * DELTA_X[dir], y + steps * DELTA_Y[dir]} : Cell{x, y};
    }
};

} // namespace engine

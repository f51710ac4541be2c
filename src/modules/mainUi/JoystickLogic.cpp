/*
 * Divides the joystick's circle into eight sectors and plans a few cells in the chosen one, asking
 * the caller's isFree about barriers. Nothing is kept between calls.
 */
#include "modules/mainUi/JoystickLogic.h"

#include <cmath>
#include <numbers>
#include <optional>

namespace modules::mainUi {

using engine::Cell;

namespace {

enum Keypad : uint32_t { downLeft = 1, down, downRight, left, right = 6, upLeft, up, upRight };

// By keypad code: the directions that are tried, in this order, when the cell ahead is a barrier.
constexpr uint32_t sidesteps[10][2] = {{}, {4, 2}, {1, 3}, {2, 6}, {7, 1},
                                       {}, {3, 9}, {8, 4}, {9, 7}, {6, 8}};
constexpr size_t roadLength = 2;

// The direction indexes the table, so it must be one of the keypad codes above. Heading 6 into a
// barrier tries 3, then 9.
std::optional<Cell> step(Cell from, uint32_t direction, const std::function<bool(Cell)>& isFree) {
    for (const uint32_t tried : {direction, sidesteps[direction][0], sidesteps[direction][1]})
        if (const Cell next = engine::Vector2::getNextPos(from.x, from.y, tried); isFree(next)) return next;
    return std::nullopt;
}

} // namespace

// Each sector spans 45 degrees, so the bounds lie at slopes of about 0.41 and 2.41, and y grows
// downwards. An offset of (100, -30) gives 6, and (100, -60) gives 9.
uint32_t JoystickLogic::direction(platform::Point offset) {
    const double across = std::abs(offset.x), along = std::abs(offset.y);
    if (along <= across * std::tan(std::numbers::pi / 8)) return offset.x > 0 ? right : left;
    if (along >= across * std::tan(3 * std::numbers::pi / 8)) return offset.y < 0 ? up : down;
    if (offset.y < 0) return offset.x > 0 ? upRight : upLeft;
    return offset.x > 0 ? downRight : downLeft;
}

std::vector<Cell> JoystickLogic::road(Cell from, uint32_t direction,
                                      const std::function<bool(Cell)>& isFree) {
    std::vector<Cell> cells;
    while (cells.size() < roadLength) {
        // The second step takes the original direction again, even after a sidestep.
        const auto next = step(cells.empty() ? from : cells.back(), direction, isFree);
        if (!next) break;
        cells.push_back(*next);
    }
    return cells;
}

} // namespace modules::mainUi

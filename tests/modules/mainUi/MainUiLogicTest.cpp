/*
 * Checks the main screen's calculations that need no screen: refusals of a PK mode, the percentage
 * of a reserve, and the joystick's direction and path. They get their whole input as arguments, so
 * a table of cases is enough. The direction found from an offset is the kind of number that the
 * road then takes as its heading.
 */
#include "modules/mainUi/MainUiLogic.h"

#include "config/GameConfig.h"
#include "modules/mainUi/JoystickLogic.h"

#include <gtest/gtest.h>

namespace modules::mainUi {
namespace {

using config::PKModel;
using engine::Cell;

TEST(MainUiLogic, TheFirstReasonAgainstAPkModeIsTold) {
    // The rows fix the order of the reasons: escorting is told before fighting, and a missing
    // guild before the league. In a city war camp mode is allowed, in the league only guild mode
    // passes here.
    const struct {
        int32_t mode;
        PkSituation situation;
        std::string_view refusal;
    } cases[] = {
        {PKModel::FREEDOM, {}, ""},
        {PKModel::UNITY, {.escorting = true, .fighting = true}, "运镖时不能切换PK模式"},
        {PKModel::UNITY, {.fighting = true}, "战斗状态不能切换PK模式"},
        {PKModel::FREEDOM, {.inCityWar = true, .hasGuild = true}, "城战中不可切换自由与和平"},
        {PKModel::CAMP, {.inCityWar = true, .hasGuild = true}, ""},
        {PKModel::CAMP, {.inLeague = true}, "未加入帮派"},
        {PKModel::CAMP, {.inLeague = true, .hasGuild = true}, "联赛活动中不能切换模式"},
        {PKModel::UNITY, {.inLeague = true, .hasGuild = true}, ""},
    };
    for (const auto& c : cases)
        EXPECT_EQ(MainUiLogic::pkRefusal(c.mode, c.situation), c.refusal) << &c - cases;
}

TEST(MainUiLogic, AReserveIsRoundedUp) {
    EXPECT_EQ(MainUiLogic::reservePercent(450, 1000), 45);
    EXPECT_EQ(MainUiLogic::reservePercent(451, 1000), 46);
    // Multiplied by 100 this no longer fits 32 bits, so the calculation must be wider. A capacity
    // of 0 gives 0 instead of a division by zero.
    EXPECT_EQ(MainUiLogic::reservePercent(4'000'000'000, 4'000'000'000), 100);
    EXPECT_EQ(MainUiLogic::reservePercent(5, 0), 0);
}

TEST(JoystickLogic, AnOffsetLiesInOneOfEightSectors) {
    // Directions are laid out like a numeric keypad, with y growing downwards. Sectors meet at
    // 22.5 degrees, where the ratio is about 0.414: (100, -41) is still 6, while (41, 100) is 2
    // and (-42, 100) is already 1. No offset gives 4.
    const std::pair<platform::Point, uint32_t> cases[] = {{{0, -9}, 8},   {{87, -50}, 9}, {{100, -41}, 6},
                                                          {{100, 42}, 3}, {{41, 100}, 2}, {{-42, 100}, 1},
                                                          {{-9, 0}, 4},   {{-5, -5}, 7},  {{0, 0}, 4}};
    for (const auto& [offset, direction] : cases)
        EXPECT_EQ(JoystickLogic::direction(offset), direction) << offset.x << "," << offset.y;
}

TEST(JoystickLogic, ARoadSlipsRoundBarriers) {
    using Cells = std::vector<Cell>;
    // To the right lies (1, 1), down to the right (1, 0), up to the right (0, 1).
    const std::pair<Cells, Cells> cases[] = {{{}, {{1, 1}, {2, 2}}},
                                             {{{1, 1}}, {{1, 0}, {2, 1}}},
                                             {{{1, 1}, {1, 0}}, {{0, 1}, {1, 2}}},
                                             {{{2, 2}, {2, 1}, {1, 2}}, {{1, 1}}},
                                             {{{1, 1}, {1, 0}, {0, 1}}, {}}};
    for (const auto& c : cases) {
        const auto isFree = [&c](Cell cell) { return std::count(c.first.begin(), c.first.end(), cell) == 0; };
        EXPECT_EQ(JoystickLogic::road({0, 0}, 6, isFree), c.second) << &c - cases;
    }
}

} // namespace
} // namespace modules::mainUi

/*
 * Checks walking in steps, the direction codes, points along lines and arcs, and the tests for
 * reach and chance. Directions are laid out like a number pad with y growing downwards: 2 is down,
 * 8 up, 4 left, 6 right, and 5 stands for no direction. Move reports through listeners while it
 * pushes whole pixels into an IMove, which Walker simply records.
 */
#include "engine/Bessel.h"
#include "engine/GameMath.h"
#include "engine/Move.h"
#include "platform/core/Random.h"

#include <gtest/gtest.h>

using namespace engine;
using platform::Point;

namespace {

struct Walker : IMove {
    Point at;
    void move(int x, int y) override { at = {double(x), double(y)}; }
    Point place() const override { return at; }
};

// The exact position is kept apart from the whole pixels handed out. Towards 15,8 with step 2,
// each step adds about 1.76 and 0.94, so the places are 1,0 then 3,1 then 5,2. Adding to the
// cut-off values would lose ground at every step. A step that would land exactly on the end, such
// as the fourth from 0 to 28, is told as the completion instead.
TEST(MoveTest, StepsUntilTheLastOneClosesTheGap) {
    const struct {
        Point to;
        int step;
        uint32_t dir;
        std::string_view log; // places; ! after the last step before the end
    } cases[] = {
        {{0, 30}, 7, 2, "0,7 0,14 0,21 0,28! 0,30."},
        {{30, 15}, 7, 3, "6,3 12,6 18,9 25,12! 30,15."},
        {{15, 8}, 2, 3, "1,0 3,1 5,2 7,3 8,4 10,5 12,6 14,7! 15,8."}, // slow ones do not fall behind
        {{60, 0}, 7, 6, "7,0 14,0 21,0 28,0 35,0 42,0 49,0 56,0! 60,0."},
        {{28, 0}, 7, 6, "7,0 14,0 21,0! 28,0."},
        {{30, -15}, 24, 9, "21,-10! 30,-15."},
        {{0, 0}, 7, 4, "0,0."},
    };
    for (const auto& c : cases) {
        Walker walker;
        auto move = platform::make<Move>(&walker);
        std::string log;
        uint32_t dir = 0;
        const auto write = [&](std::string_view mark) {
            if (!log.empty()) log += ' ';
            ((log += std::to_string(int(walker.at.x))) += ',') += std::to_string(int(walker.at.y));
            log += mark;
        };
        move->addEventListener(MoveEvent::INITILIZE,
                               {nullptr, [&](auto, uint32_t d, auto&&, bool) { dir = d; }});
        move->addEventListener(MoveEvent::STEP,
                               {nullptr, [&](auto, auto, auto&&, bool more) { write(more ? "" : "!"); }});
        move->addEventListener(MoveEvent::COMPLETE, {nullptr, [&](auto...) { write("."); }});
        // Nothing of this goal may show in the log, since the next call replaces it before the
        // first update.
        move->doMove("run", {500, 500}, c.step); // replaced before it began
        move->doMove("run", c.to, c.step);
        // More updates than any row needs, so those after the completion must stay silent.
        for (int i = 0; i < 20; ++i) move->update();
        EXPECT_EQ(log, c.log);
        EXPECT_EQ(dir, c.dir);
    }
}

TEST(Vector2Test, Directions) {
    const struct {
        Point to;
        uint32_t code;
    } cases[] = {{{0, -5}, 8}, {{0, 5}, 2},     {{10, 0}, 6},   {{-10, 0}, 4},  {{30, 15}, 3},
                 {{0, 0}, 4},  {{-30, -15}, 7}, {{30, -15}, 9}, {{-30, 15}, 1}, {{10, 3}, 6}};
    // A flat slope snaps to the straight direction: 10,3 counts as 6, while 30,15 is already
    // diagonal. With no distance at all the answer is 4.
    for (const auto& c : cases) EXPECT_EQ(Vector2::directionByTan(0, 0, c.to.x, c.to.y), c.code);

    for (uint32_t dir : {1, 2, 3, 4, 6, 7, 8, 9}) {
        const Cell next = Vector2::getNextPos(10, 10, dir);
        EXPECT_EQ(Vector2::getDirectionByTile(10, 10, next.x, next.y), dir);
        // Undoes getNextPos when given the same code: it goes from the neighbour back to where the
        // step began.
        EXPECT_EQ(Vector2::getNextOneTile(next.x, next.y, dir), (Cell{10, 10}));
        const Cell back = Vector2::getNextPos(next.x, next.y, Vector2::getReverseDirection(dir));
        EXPECT_EQ(back, (Cell{10, 10}));
    }
    // The same tile twice gives 2 here, unlike the 4 that directionByTan gives for equal points.
    EXPECT_EQ(Vector2::getDirectionByTile(1, 1, 1, 1), 2u);
    EXPECT_EQ(Vector2::getReverseDirection(0), 5u);
    EXPECT_EQ(Vector2::getNearDirs(2), (std::vector<uint32_t>{1, 3}));
    EXPECT_EQ(Vector2::getNearDirs(8), (std::vector<uint32_t>{9, 7}));
    EXPECT_TRUE(Vector2::getNearDirs(5).empty());
    // The larger of the two differences counts: 3 across and 5 down make 5.
    EXPECT_EQ(Vector2::getDistanceTile(1, 2, 4, -3), 5u);
}

TEST(Vector2Test, PointsBehindAndBetween) {
    const std::pair<uint32_t, Point> behind[] = {{2, {0, -200}},  {8, {0, 200}},    {6, {-200, 0}},
                                                 {4, {200, 0}},   {3, {-178, -91}}, {9, {-178, 91}},
                                                 {1, {178, -91}}, {7, {178, 91}}};
    // The point lies 200 pixels opposite to the direction. Diagonals follow the slope of the cells
    // rather than 45 degrees, hence 178 and 91 for code 3.
    for (const auto& [dir, point] : behind) EXPECT_EQ(Vector2::getEndPoint({0, 0}, dir, 200), point) << dir;
    const std::vector<Point> between{{0, 10}, {20, 10}, {40, 10}, {60, 10}, {80, 10}};
    // Counting starts at the second point and stops short of the first: 100 pixels in 5 parts give
    // 0, 20, 40, 60 and 80.
    EXPECT_EQ(Vector2::countPointsByDistance({100, 10}, {0, 10}, 5), between);
}

TEST(BesselTest, Arcs) {
    // Eight points, both ends included. Fractions are cut off, so the last can fall one pixel
    // short, 139 for 140. With equal ends the arc goes straight up and down.
    EXPECT_EQ(Bessel::getBessel({0, 0}, {140, 0}, 100),
              (std::vector<Cell>{
                  {0, 0}, {10, -36}, {20, -61}, {31, -73}, {46, -73}, {68, -61}, {98, -36}, {139, 0}}));
    EXPECT_EQ(Bessel::getBessel({10, 10}, {10, 10}, 100),
              (std::vector<Cell>{
                  {10, 10}, {10, -26}, {10, -51}, {10, -63}, {9, -63}, {9, -51}, {9, -26}, {9, 10}}));
}

TEST(GameMathTest, ReachAndChance) {
    // The edge itself is still inside, for the oval as for the distance check below.
    EXPECT_TRUE(GameMath::inOval(3, 0, 3, 2));
    EXPECT_FALSE(GameMath::inOval(3, 1, 3, 2));
    EXPECT_FALSE(GameMath::inOval(200000, 200000, 100000, 100000)); // beyond 32 bits
    EXPECT_TRUE(GameMath::lineDistance(3, 4, 5, 5));
    EXPECT_FALSE(GameMath::lineDistance(4, 4, 5, 5));
    // A fixed seed makes the count repeatable. One chance in five over 5000 tries should give
    // about 1000 hits.
    platform::seedRandom(1);
    int hits = 0;
    for (int i = 0; i < 5000; ++i) hits += GameMath::random(5, 1);
    EXPECT_NEAR(hits, 1000, 100);
}

} // namespace

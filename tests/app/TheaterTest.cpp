// Cut-scenes with faulty data end by themselves and leave nothing behind.

#include "world/features/Theater.h"

#include "GameTest.h"
#include "config/StaticRecords.h"
#include "engine/Canvas.h"
#include "stores/CustomPools.h"
#include "stores/Scripts.h"
#include "support/ExpectedError.h"

namespace app {
namespace {

using platform::Point;

struct Row {
    const char* action;
    int32_t actor = 0, type = 0;
    std::optional<Point> at = {}, to = {};
    int32_t timer = 0;
};

class TheaterTest : public GameTest {
protected:
    // Plot 12303 gets one scene for each row, and an empty one between any two.
    static void replacePlot(const std::vector<Row>& rows) {
        auto& scenes = stores::CustomPools::scripts().scripts[12303] = {};
        for (const Row& row : rows) {
            const auto record = platform::make<config::ScriptVo>();
            record->action = row.action;
            record->playerid = row.actor;
            record->playertype = row.type;
            record->appearPoint = row.at;
            record->targetPoint = row.to;
            record->timer = row.timer;
            record->foucs = 1;
            record->startDir = record->endDir = -1;
            scenes.push_back({record});
            scenes.emplace_back();
        }
    }

    // Plays that plot until the servers hear of its end.
    bool endsWithin(int64_t seconds) {
        const auto ended = std::make_shared<bool>();
        const int64_t deadline = platform::clock().now() + seconds * 1000;
        world::playPlot(*player, 12303, [ended](world::Player&) { *ended = true; });
        while (!*ended && platform::clock().now() < deadline) {
            platform::waitForNetwork(0);
            frames(1);
        }
        return *ended;
    }

    platform::Ref<world::Player> player;
};

TEST_F(TheaterTest, NoFaultyActionHoldsThePlayer) {
    const support::ExpectedError missingFiles("");
    constexpr int32_t goblin = 240002;
    const Point here{50, 48}, outside{900, 900};
    world.game->start = {1001, 52, 50};
    player = world.game->addRole("ann", "安");
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    replacePlot({{"run", 2, goblin, here, outside},
                 {"run", 2, goblin, {}, here},
                 {"run", 3, goblin},
                 {"fastMove", 2, goblin, {}, Point{55, 50}},
                 {"jump", 2},
                 {"jumpAttack", 2},
                 {"dead", 2},
                 {"attack", 2},
                 {"attack", 4, 999, here},
                 {"kneel", 9},
                 {"nonsense", 1},
                 {"movie", 999},
                 {"effect", 3, 999},
                 {"effect", -1, 10002},
                 {"word"},
                 {"addImage", 5, 270001, here},
                 {"run", 5, 0, {}, here},
                 {"removeObject", 3},
                 {"avator", 1},
                 {"changemap", 999},
                 {"changemap", 1003},
                 {"attack", 1},
                 {"effect", -1, 10002}});
    // Far less than the minute after which any action is given up.
    EXPECT_TRUE(endsWithin(25));
    EXPECT_EQ(stores::CustomPools::theaterCavans->numChildren(), 0);
    EXPECT_TRUE(play("expect mapButton\ntap cell 54,52\nexpect figure hero is on cell 54,52"));

    replacePlot({{.action = "freeze", .timer = INT32_MAX}});
    EXPECT_TRUE(endsWithin(70));
}

} // namespace
} // namespace app

// Somebody plays on and on: he walks, fights, changes maps and loses his line. Nothing piles up. PLAY_ROUNDS
// says how often, three minutes each; 20 are an hour.

#include "GameTest.h"
#include "config/Pools.h"
#include "modules/scene/SceneController.h"
#include "modules/scene/Seek.h"
#include "modules/scene/fight/AutoPlay.h"
#include "net/messages/SmallActionMessages.h"
#include "world/Scene.h"

#include <malloc.h>

extern "C" size_t __sanitizer_get_current_allocated_bytes() __attribute__((weak));

namespace {

using modules::scene::Seek;

size_t memory() {
    return __sanitizer_get_current_allocated_bytes ? __sanitizer_get_current_allocated_bytes()
                                                   : mallinfo2().uordblks + mallinfo2().hblkhd;
}

struct LongPlayTest : app::GameTest {};

TEST_F(LongPlayTest, AnHourOfPlayLeavesNothingBehind) {
    const char* const asked = std::getenv("PLAY_ROUNDS");
    const int rounds = asked ? std::atoi(asked) : 4;
    int kills = 0;
    world.onKill([&](auto&, auto&) { ++kills; });
    const auto player = world.game->addRole("ann", "安");
    player->role->level = 40; // the gates let him pass
    ASSERT_TRUE(chooseServer());
    world.scene->populate();

    const struct {
        int map;
        engine::Cell cell;
    } goals[] = {{1002, {50, 47}}, {1003, {66, 77}}, {1001, {41, 42}}};
    size_t levels[std::size(goals)]{}; // when he first was there
    for (int round = 0; round < rounds; ++round) {
        SCOPED_TRACE(round);
        ASSERT_TRUE(inTheWorld());
        ASSERT_TRUE(play("tap 300,300\nwait 4s\ndrag 480,320 to 640,420\nwait 4s\ntap 700,300\nwait 4s"));

        const auto& [map, cell] = goals[round % std::size(goals)];
        modules::scene::AutoPlay::stop(); // a tap may have met a monster
        ASSERT_NE(Seek::moveTo(map, cell, 0), Seek::NO_ROAD);
        ASSERT_TRUE(play("wait 80s"));
        EXPECT_EQ(player->role->mapId, map);
        modules::scene::AutoPlay::start();
        frames(80 * 30);
        world.scene->revive(*player);

        const size_t now = memory();
        if (asked) std::printf("round %d: %zu KB, %d kills\n", round, now / 1024, kills);
        size_t& level = levels[round % std::size(goals)];
        if (!level) level = now;
        EXPECT_LT(now, level + level / 10);
        world.command("close");
        ASSERT_TRUE(play("wait 1s"));
    }
    EXPECT_TRUE(inTheWorld());
    EXPECT_GT(kills, rounds);
    EXPECT_TRUE(world.game->faults().empty());
}

} // namespace

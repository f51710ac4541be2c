/*
 * Removes two resource files and cuts a third short once the game is up, then sends a hero to the
 * map that uses them. A log sink gathers error lines while a script waits for the errors, and the
 * checks at the end look at the scene and at that text.
 */
#include "GameTest.h"
#include "config/Config.h"
#include "config/Pools.h"
#include "engine/GameScene.h"
#include "platform/core/Log.h"
#include "world/Scene.h"

#include <gmock/gmock.h>

namespace {

namespace fs = std::filesystem;

struct DamagedResources : app::GameTest {};

// A sheet and a tile, which a map may leave out, are gone from the device, and a tile is damaged.
TEST_F(DamagedResources, AreLoggedAndTheGameGoesOn) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    const std::string sheet = "role/250001/stand.wk", tile = "scene/1003/tiles/1-2.img",
                      damaged = "scene/1003/tiles/2-2.img";
    const fs::path resource = folder / config::Config::FILEROOTNAME / "resource";
    // fs::remove() returns false for a missing file, so these asserts also prove that the files
    // were already in the folder.
    ASSERT_TRUE(fs::remove(resource / sheet));
    ASSERT_TRUE(fs::remove(resource / tile));
    fs::resize_file(resource / damaged, 100);

    std::string errors;
    const auto sink = platform::setLogSink([&](platform::LogLevel level, std::string_view line) {
        if (level == platform::LogLevel::error) (errors += line) += "\n";
    });
    const auto player = world.game->addRole("ann", "安");
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    world.scene->populate();
    world.scene->send(*player, {1003, 40, 50});
    ASSERT_TRUE(play("expect error \"" + sheet + "\"\nexpect error \"tiles/\"\nwait 5s"));
    EXPECT_EQ(config::Pools::scene->mapResId(), 1003);
    EXPECT_FALSE(config::Pools::scene->lock());
    for (const std::string& file : {sheet, damaged}) EXPECT_THAT(errors, testing::HasSubstr(file));
    platform::setLogSink(sink);
}

} // namespace

#include "app/KT2Gane.h"
#include "app/Walkabout.h"
#include "config/Common.h"
#include "config/Config.h"
#include "config/Pools.h"
#include "config/Settings.h"
#include "engine/GameScene.h"
#include "framework/Application.h"
#include "platform/Runtime.h"
#include "platform/core/Log.h"

#include <gmock/gmock.h>

#include <filesystem>

namespace {

namespace fs = std::filesystem;

// The sample resources, less a sheet and a tile, and with a damaged tile.
TEST(DamagedResources, AreLoggedAndTheGameGoesOn) {
    const fs::path root = fs::temp_directory_path() / ("damaged" + std::to_string(getpid()));
    fs::create_directories(root);
    fs::copy(SAMPLE_RESOURCES, root / "resource", fs::copy_options::recursive);
    const fs::path resource = root / "resource";
    const std::string sheet = "role/250001/stand.wk", tile = "scene/1003/tiles/1-2.img",
                      damaged = "scene/1003/tiles/2-2.img";
    ASSERT_TRUE(fs::remove(resource / sheet));
    ASSERT_TRUE(fs::remove(resource / tile));
    fs::resize_file(resource / damaged, 100);

    std::string errors;
    const auto sink = platform::setLogSink([&](platform::LogLevel level, std::string_view line) {
        if (level == platform::LogLevel::error) (errors += line) += "\n";
    });
    platform::clock().driveByHand();
    platform::runtime().stage().resize(960, 640);
    config::Config::FILEROOT = platform::Folder(root);
    config::settings().show = "walkabout";
    config::settings().gateway = "";
    const auto game = platform::make<app::KT2Gane>();
    platform::runtime().stage().addChild(game);
    const auto play = [](int frames) {
        while (frames--) platform::runtime().frame();
    };
    play(150);
    const auto* scene = config::Pools::scene;
    ASSERT_TRUE(scene);
    EXPECT_FALSE(scene->lock());
    config::Common::app->getObserver<app::Walkabout>("Walkabout")->enter(1003);
    play(60);
    EXPECT_EQ(scene->mapResId(), 1003);
    EXPECT_FALSE(scene->lock());
    for (const std::string& file : {sheet, tile, damaged}) EXPECT_THAT(errors, testing::HasSubstr(file));

    game->dispose();
    config::settings().show = "";
    platform::setLogSink(sink);
    fs::remove_all(root);
}

} // namespace

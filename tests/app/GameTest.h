// The whole program with the sample resources, played by scripts against the local servers.
#pragma once

#include "app/KT2Gane.h"
#include "app/script/GameSteps.h"
#include "config/CommonData.h"
#include "config/Settings.h"
#include "modules/login/LoginData.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/CommonNet.h"
#include "platform/Frames.h"
#include "platform/ScriptPlayer.h"
#include "platform/device/DeviceServices.h"
#include "world/World.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace app {

namespace fs = std::filesystem;

// A derived fixture gets a game that has just started and servers in the same process. stop()
// followed by start() is a relaunch on the same device, for `world` and the documents folder
// outlive the game.
class GameTest : public testing::Test {
protected:
    // The process id keeps test programs that run side by side out of each other's files.
    const fs::path folder = fs::temp_directory_path() / ("game" + std::to_string(getpid()));
    world::World world;
    platform::Ref<app::KT2Gane> game;

    GameTest() {
        platform::clock().driveByHand();
        platform::runtime().stage().resize(960, 640);
        platform::folders().documents = platform::Folder(folder);
        platform::folders().install = platform::Folder(fs::path(SAMPLE_RESOURCES).parent_path(), false);
        platform::offerDeviceServices({.player = "ann"});
        // The servers listen first, then their url and key go into the settings, and start() comes
        // last because the game logs in with these.
        EXPECT_TRUE(world.listen());
        world.command("tutorial off");
        config::settings().gateway = world.gateway->url();
        config::settings().packageKey = world.files->publicKey();
        addScriptSteps();
        start();
    }
    ~GameTest() override {
        stop();
        fs::remove_all(folder);
    }
    void start() {
        modules::login::LoginNetLogic::getInstance().dispose(); // it knows another gateway
        game = platform::make<app::KT2Gane>();
        platform::runtime().stage().addChild(game);
    }
    // The session and the static data outlast the game object, so they are dropped by hand; the
    // next start() would otherwise begin with what the last player left.
    void stop() {
        game->dispose();
        net::CommonNet::dropSession();
        net::CommonNet::dispose();
        config::CommonData::dispose();
        modules::login::LoginData::serverSelectLoginName.clear();
        frames(3); // files that are still being read arrive, and are dropped
    }

    testing::AssertionResult play(const std::string& script) {
        const bool well = platform::playScript(platform::runtime(), script, "game", platform::Folder(folder));
        return well ? testing::AssertionSuccess() : testing::AssertionFailure() << script;
    }
    testing::AssertionResult chooseServer() {
        return play("wait for loginButton within 1min\ntap loginButton\ntap \"进入游戏\"");
    }
    // Within a minute somebody stands on his map, and nothing covers it.
    testing::AssertionResult inTheWorld() {
        const int64_t end = platform::clock().now() + 60'000;
        // The wait ends on arrival or when the time is up, and both give true, so the clock is
        // read again afterwards to tell them apart.
        const bool there = framesUntil([&] {
            const auto players = world.game->players();
            return platform::clock().now() > end ||
                   std::ranges::any_of(players, [](const auto& player) { return player->inScene; });
        });
        if (!there || platform::clock().now() > end)
            return testing::AssertionFailure() << "nobody is in the world";
        // inScene is the server's view; the loading text must also be gone from the player's
        // screen.
        return play("expect \"正在进入场景\" is absent");
    }
};

} // namespace app

// The whole program against the local servers: whatever goes wrong on the way into the world, it ends there,
// at the choice of a server, or in a message.

#include "app/KT2Gane.h"
#include "config/CommonData.h"
#include "config/Config.h"
#include "config/GameConfig.h"
#include "config/Settings.h"
#include "modules/login/LoginData.h"
#include "modules/login/LoginNetLogic.h"
#include "modules/storage/LocalStorageManager.h"
#include "net/CommonNet.h"
#include "platform/Frames.h"
#include "platform/ScriptPlayer.h"
#include "platform/core/Log.h"
#include "platform/device/DeviceServices.h"
#include "world/World.h"

#include <gmock/gmock.h>

#include <filesystem>

namespace {

using net::Protocol;
using world::Guest;
namespace fs = std::filesystem;

struct LoginRoadTest : testing::Test {
    const fs::path folder = fs::temp_directory_path() / ("road" + std::to_string(getpid()));
    world::World world;
    platform::Ref<app::KT2Gane> game;
    world::Gateway::Service refusal = [](const platform::List&) {
        return platform::List{false, "维护", "secret"};
    };

    LoginRoadTest() {
        platform::clock().driveByHand();
        platform::runtime().stage().resize(960, 640);
        platform::folders().documents = platform::Folder(folder);
        config::Config::FILEROOT = platform::Folder(fs::path(SAMPLE_RESOURCES).parent_path());
        platform::offerDeviceServices({.player = "ann"});
        EXPECT_TRUE(world.listen());
        config::settings().gateway = world.gateway->url();
        modules::login::LoginNetLogic::getInstance().dispose(); // it knows another gateway
        modules::login::LoginData::serverSelectLoginName.clear();
        game = platform::make<app::KT2Gane>();
        platform::runtime().stage().addChild(game);
    }
    ~LoginRoadTest() override {
        game->dispose();
        modules::storage::LocalStorageManager::close();
        net::CommonNet::drop(net::CommonNet::ACC_SOCKET);
        net::CommonNet::drop(net::CommonNet::GAME_SOCKET);
        net::CommonNet::dispose();
        config::CommonData::dispose();
        frames(3); // files that are still being read arrive, and are dropped
        fs::remove_all(folder);
    }

    testing::AssertionResult play(const std::string& script) {
        const bool well = platform::playScript(platform::runtime(), script, "road", platform::Folder("out"));
        return well ? testing::AssertionSuccess() : testing::AssertionFailure() << script;
    }
    testing::AssertionResult chooseServer() {
        return play("wait for loginButton within 1min\ntap loginButton\ntap \"进入游戏\"");
    }
    bool playing() {
        return framesUntil([&] {
            const auto players = world.game->players();
            return std::ranges::any_of(players, [](const auto& player) { return player->guest != nullptr; });
        });
    }
};

TEST_F(LoginRoadTest, ANewPlayerMakesARoleAndIsKnownAfterwards) {
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(play("tap SexTab2\nwait 1s\ntap createRole"));
    ASSERT_TRUE(playing());
    EXPECT_EQ(world.game->players()[0]->role->sex, 1);
    EXPECT_EQ(modules::storage::LocalStorageManager::getInstance().historyServerIds(), std::vector{25});
}

TEST_F(LoginRoadTest, OfSeveralRolesThePlayerChooses) {
    const auto first = world.game->addRole("ann", "甲")->role, second = world.game->addRole("ann", "乙")->role;
    world.game->addRole("ann", "丙");
    first->survival = 0;
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(play("wait for \"请选择角色\"\nwait 1s\npicture roles\ntap \"甲\"\ntap \"   进入游戏   \""));
    ASSERT_TRUE(play("wait for \"选择的角色已删除\"\ntap \"删除角色\""));
    ASSERT_TRUE(play("wait 2s\npicture roles2"));
}

// What happens to a request that the server hears.
using Trouble = void (*)(Guest& guest);
void silence(Guest&) {}
void closeLine(Guest& guest) {
    guest.close();
}

TEST_F(LoginRoadTest, ATroubledFirstLoginLeadsBackToTheServers) {
    world.game->addRole("ann", "安");
    ASSERT_TRUE(play("wait for loginButton within 1min\ntap loginButton"));
    const auto spoilOnce = [](world::Server& server, uint16_t id, Trouble trouble) {
        server.spoils = [&server, id, trouble](Guest& guest, uint16_t heard) {
            if (heard != id) return false;
            trouble(guest);
            platform::clock().soon(&server, [&server] { server.spoils = nullptr; });
            return true;
        };
    };
    const struct {
        const char* name;
        std::function<void()> begin, end;
    } troubles[] = {
        {"the gateway refuses", [&] { world.gateway->services["login"].swap(refusal); },
         [&] { world.gateway->services["login"].swap(refusal); }},
        {"the account server is full", [&] { world.account->refusal = 21; },
         [&] { world.account->refusal = 0; }},
        {"the account server is silent",
         [&] { spoilOnce(*world.account, Protocol::LOGIN_ACCSERVER, silence); }, [] {}},
        {"the account server closes",
         [&] { spoilOnce(*world.account, Protocol::LOGIN_ACCSERVER, closeLine); }, [] {}},
        {"the game server is not there", [&] { world.game->shut(); }, [&] { world.game->open(); }},
        {"the game server is silent", [&] { spoilOnce(*world.game, Protocol::GAMESERVER_INFO, silence); },
         [] {}},
    };
    for (const auto& trouble : troubles) {
        SCOPED_TRACE(trouble.name);
        trouble.begin();
        ASSERT_TRUE(play("tap \"进入游戏\"\nwait 20s"));
        trouble.end();
        EXPECT_FALSE(world.game->players()[0]->guest);
    }
    ASSERT_TRUE(play("tap \"进入游戏\""));
    EXPECT_TRUE(playing());
}

} // namespace

// What the player sees when the program or its resources are not the newest.

#include "GameTest.h"
#include "config/Common.h"
#include "config/GameConfig.h"
#include "config/Pools.h"
#include "engine/Package.h"
#include "modules/update/EnvironmentLog.h"
#include "modules/update/LitePackage.h"
#include "modules/update/PackageSteps.h"
#include "support/ExpectedError.h"

namespace {

using modules::update::EnvironmentLog;
using modules::update::UpdateGame;

// Tells whether the game wanted to end, in place of ending.
struct Ends final : config::NativeApplication {
    config::NativeApplication& program = *config::Common::nativeAppExtentions;
    bool ended = false, wifi = true;

    Ends() { config::Common::nativeAppExtentions = this; }
    ~Ends() { config::Common::nativeAppExtentions = &program; }
    void exit() override { ended = true; }
    void alertExit(std::string_view text) override { program.alertExit(text); }
    bool isWifi() const override { return wifi; }
};

struct UpdateRoadTest : app::GameTest {
    Ends ends;

    UpdateRoadTest() {
        UpdateGame::statu = UpdateGame::NOMAL;
        config::GameConfig::GAMEVERSION = "2.6";
    }
    void tell(std::string_view what, platform::Value value) {
        world.gateway->versions->set(what, std::move(value));
    }
    void offerProgram(int32_t kind) {
        tell("clientVersion", "2.7");
        tell("is_enforce_update", kind);
        tell("input_log", "<font color='#ffff00'>2.7</font><br>新增坐骑<br>修复若干问题");
    }
};

TEST_F(UpdateRoadTest, ANewProgramMayBeDeclined) {
    world.command("update 新坐骑");
    offerProgram(2);
    EXPECT_TRUE(play("wait for \"更新公告\"\ntap \"下次再说\"\nwait for "
                     "loginButton within 1min"));
    EXPECT_EQ(config::GameConfig::GAMEVERSION, "2.7");
    EXPECT_EQ(EnvironmentLog::getLog("resversion").integer(), 1) << "the new resources are the new program's";
    stop();
    config::GameConfig::GAMEVERSION = "2.6";
    start();
    EXPECT_TRUE(play("wait for \"更新公告\"\ntap closeButton\nwait for loginButton within 1min"));
}

TEST_F(UpdateRoadTest, ANewProgramIsInstalledWhenItIsSigned) {
    offerProgram(1);
    world.files->files["Game_kt_" + config::CommonData::gameType + "_2.7.apk"] = std::string(2'000'000, 'x');
    EXPECT_TRUE(play("wait for \"更新公告\"\ntap \"立即更新\"\nwait 10s"));
    EXPECT_TRUE(EnvironmentLog::root().exists("Game.apk"));
    EXPECT_TRUE(ends.ended);
}

TEST_F(UpdateRoadTest, WhatIsNotSignedIsRefused) {
    const support::ExpectedError error("is not signed");
    offerProgram(1);
    world.files->files["Game_kt_" + config::CommonData::gameType + "_2.7.apk"] = std::string(2'000'000, 'x');
    config::settings().packageKey = platform::make<world::FileServer>()->publicKey(); // another one's
    EXPECT_TRUE(play("expect error \"is not signed\"\nwait for \"更新公告\"\ntap \"立即更新\"\nwait for "
                     "\"更新包校验失败，请重新进入游戏\""));
    EXPECT_FALSE(EnvironmentLog::root().exists("Game.apk"));
}

TEST_F(UpdateRoadTest, WithoutAKeyNoProgramIsFetched) {
    config::settings().packageKey = "";
    std::string requests;
    world.files->asked = [&](const platform::HttpQuery& query, auto&) {
        return requests += query.path, false;
    };
    const std::string refusal =
        "tap \"立即更新\"\nwait for \"此客户端无法校验安装包，请到官方渠道下载新版本\"\ntap \"  确定  \"\n";
    world.command("update 新坐骑");
    offerProgram(2);
    EXPECT_TRUE(play(refusal + "wait for loginButton within 1min")) << "an optional update is skipped";
    EXPECT_FALSE(ends.ended);
    EXPECT_TRUE(requests.starts_with("/update_2.wk")) << "the resources are updated all the same";
}

TEST_F(UpdateRoadTest, DamagedResourcesAreSetUpAnewByTheNextStart) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    stop();
    ASSERT_TRUE(EnvironmentLog::root().remove("resource/datas/database.cfg"));
    config::Pools::staticData().mapConfig.clear(); // as in a new process
    {
        const support::ExpectedError noFile("database.cfg"), noTables("tables are missing");
        start();
        EXPECT_TRUE(play("expect error \"database.cfg\"\nexpect error \"tables are missing\"\n"
                         "wait for \"游戏数据已损坏，请重新进入游戏\" within 1min"));
        stop();
    }
    start();
    EXPECT_TRUE(play("wait for loginButton within 1min"));
}

TEST_F(UpdateRoadTest, AClosedGameSaysWhy) {
    tell("status", 1);
    tell("description", "服务器正在维护，<font color='#00ff00'>10:00</font> 开放");
    EXPECT_TRUE(play("wait for containing \"开放\"\ntap \"   是   \""));
    EXPECT_TRUE(ends.ended);
    stop();
    tell("status", 2);
    start();
    EXPECT_TRUE(play("wait for containing \"开放\""));
}

TEST_F(UpdateRoadTest, MobileDataIsNotUsedAgainstThePlayersWill) {
    ends.wifi = false;
    world.command("update 新坐骑");
    EXPECT_TRUE(play("wait for \"检测到有资源更新，推荐使用WIFI或3G网络下载，是否确定下载？\"\ntap \"否\""));
    EXPECT_TRUE(ends.ended);
}

TEST_F(UpdateRoadTest, NewsAreAnnouncedAtTheFirstMap) {
    tell("is_enforce_update", 1); // to the version that he has
    world.command("update 新地图<br>新坐骑");
    world.game->addRole("ann", "安");
    EXPECT_TRUE(chooseServer());
    EXPECT_TRUE(inTheWorld());
    EXPECT_TRUE(play("wait for \"游戏公告\""));
    EXPECT_EQ(EnvironmentLog::getLog("resversion").integer(), 2);
    ASSERT_TRUE(play("tap closeButton"));
    world.command("set map=1003");
    EXPECT_TRUE(play("wait 3s\nexpect \"游戏公告\" is absent")) << "once";
}

TEST_F(UpdateRoadTest, ALitePackageIsMadeFullWhilePlaying) {
    const auto full = platform::make<engine::PackageVersion>();
    full->version = 1;
    full->gametype = "full";
    const auto package = engine::packVersion(*full);
    world.files->files["installfix.wk"].assign(package.begin(), package.end());
    world.game->addRole("ann", "安");
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    config::GameConfig::GAMETYPE = "lite";
    bool completed = false;
    modules::update::LitePackage::fix({nullptr, [&] { completed = true; }});
    ends.wifi = false;
    ASSERT_TRUE(play("tap \"立即下载\"\nwait for \"推荐使用WIFI或3G网络下载，是否确定下载？\"\ntap \"是\""));
    EXPECT_FALSE(net::CommonNet::GAME_SOCKET);
    EXPECT_TRUE(chooseServer());
    EXPECT_TRUE(completed);
    EXPECT_EQ(config::GameConfig::GAMETYPE, "full");
    EXPECT_TRUE(inTheWorld());
}

} // namespace

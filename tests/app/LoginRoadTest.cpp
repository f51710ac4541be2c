// The whole program against the local servers: whatever goes wrong on the way into the world, it ends there,
// at the choice of a server, or in a message.

#include "GameTest.h"
#include "Shown.h"
#include "config/Common.h"
#include "config/GameConfig.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/login/ReconnectController.h"
#include "modules/logout/LoginOutManager.h"
#include "platform/core/Log.h"
#include "stores/SetupData.h"
#include "ui/Alert.h"
#include "ui/UiTabs.h"

#include <gmock/gmock.h>

#include <fstream>

namespace {

using net::Protocol;
using world::Guest;

// What the server does with a request in place of answering it.
using Trouble = void (*)(Guest& guest);
// The line stays open and no answer comes, so the game has to notice by its own timeout.
void silence(Guest&) {}
void closeLine(Guest& guest) {
    guest.close();
}

struct LoginRoadTest : app::GameTest {
    // Spoils the first request of a kind, or the first ones within some seconds.
    void spoil(world::Server& server, uint16_t id, Trouble trouble, int seconds = 0) {
        // With 0 seconds the end is now, so the first match is spoiled and removes the hook. With
        // 20, each match within 20 seconds is spoiled, and the first one after that is spoiled too
        // and removes the hook.
        const int64_t end = platform::clock().now() + seconds * 1000;
        // A server has one hook, and a later call replaces it. The lambda runs after spoil() has
        // returned, so it copies the values, while the server itself is held by reference and must
        // live on.
        server.spoils = [&server, id, trouble, end](Guest& guest, uint16_t heard) {
            if (heard != id) return false;
            trouble(guest);
            if (platform::clock().now() >= end)
                platform::clock().soon(&server, [&server] { server.spoils = nullptr; });
            return true;
        };
    }
    // So many attempts to get back may still fail.
    static void leaveAttempts(uint32_t count) {
        using modules::login::ReconnectController;
        // The controller is given the attempts already made, not those left: with 2 the count is
        // set two short of the limit. `count` must not exceed the limit.
        config::Common::app->getObserver<ReconnectController>(ReconnectController::NAME)
            ->setReconentTime(ReconnectController::MAX_RECONNECT_TIME - count);
    }
};

TEST_F(LoginRoadTest, ANewPlayerMakesARoleAndIsKnownAfterwards) {
    std::ifstream file("scripts/first-steps.txt");
    const std::string script(std::istreambuf_iterator<char>(file), {});
    // Only the part from the first login step up to the village marker is played; both texts have
    // to be in the script.
    const size_t begin = script.find("wait for loginButton");
    auto& login = world.gateway->services["login"];
    int32_t server = 0;
    // The capture copies the original service before the assignment replaces it, so the inner call
    // does not call itself. The second argument is the server's id, and it is passed on unchanged.
    login = [&server, login](const platform::List& arguments) {
        server = arguments.at(1).integer();
        return login(arguments);
    };
    ASSERT_TRUE(play(script.substr(begin, script.find("# In the village.") - begin)));
    EXPECT_TRUE(inTheWorld());
    EXPECT_EQ(world.game->players()[0]->role->sex, 1);
    EXPECT_EQ(server, 8);
    EXPECT_EQ(modules::storage::LocalStorageManager::getInstance().historyServerIds(), std::vector{8});
}

TEST_F(LoginRoadTest, OfSeveralRolesThePlayerChooses) {
    const auto first = world.game->addRole("ann", "甲")->role,
               second = world.game->addRole("ann", "乙")->role;
    const auto third = world.game->addRole("ann", "丙")->role;
    // Survival is 1 for a living role and 0 for a deleted one, so the sums below count the living:
    // 3 after the recovery, then 1.
    first->survival = 0;
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(play("tap \"甲\"\ntap \"   进入游戏   \"\nwait for \"选择的角色已删除\""));
    ASSERT_TRUE(play("tap \"恢复角色\"\ntap \"删除角色\"\nwait for \"冷却中\""));
    EXPECT_EQ(first->survival + second->survival + third->survival, 3);
    // The second between the taps lets the cooling time pass. Two deletions succeed, and the third
    // is refused because one role must stay.
    ASSERT_TRUE(play("wait 1s\ntap \"删除角色\"\nwait 1s\ntap 1st \"删除角色\"\nwait 1s\ntap \"删除角色\"\n"
                     "wait for \"不可删除所有角色\"\ntap \"乙\"\ntap \"   进入游戏   \"\nwait 2s"));
    EXPECT_EQ(first->survival + second->survival + third->survival, 1);
    EXPECT_TRUE(inTheWorld());
    EXPECT_TRUE(world.game->players()[1]->inScene);
    world.command("close");
    ASSERT_TRUE(play("wait 1s"));
    EXPECT_TRUE(inTheWorld());
    EXPECT_TRUE(world.game->players()[1]->inScene) << "the same one comes back";

    modules::logout::LoginOutManager::getInstance().loginOut();
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(play("wait for \"请选择角色\""));
    world.command("close");
    EXPECT_TRUE(play("wait 8s\nwait for \"请选择角色\"")) << "he has not chosen yet";
    EXPECT_TRUE(play("tap \"   进入游戏   \""));
    EXPECT_TRUE(inTheWorld()) << "the role that is left was chosen for him";
}

TEST_F(LoginRoadTest, WithoutAChannelPlayersHaveAccountsOfTheirOwn) {
    // The fixture's constructor has already started the game with the channel's login, so the
    // setting is changed, and an account saved, between stop() and start().
    stop();
    config::settings().accountForm = true;
    const auto saveAccount = [](const char* name) {
        modules::storage::LocalStorageManager::getInstance().saveAccount(name, "another password");
    };
    saveAccount("phoenix");
    start();
    ASSERT_TRUE(play("wait for openRegister within 1min\ntap openRegister\ntap register\n"
                     "wait for \"账号必须由数字和字母组成\"\ntap newAccount\ntype \"dragon\"\n"
                     "tap newPassword\ntype \"secret\"\ntap register\nwait for \"两次输入的密码不一致\"\n"
                     "tap newPasswordAgain\ntype \"secret\"\ntap register\nwait for accountLogin"));
    auto& list = world.gateway->services["getServerList"];
    // For one attempt the gateway replies with a text that is no list; the exchange keeps the
    // right service for the second attempt.
    const auto servers = std::exchange(list, [](const platform::List&) { return "<html>"; });
    ASSERT_TRUE(play("tap accountLogin\nwait for \"登录服务器出现错误。请重新登录\""));
    list = servers;
    ASSERT_TRUE(play("tap accountLogin\ntap \"进入游戏\"\ntap createRole\nwait 2s"));
    EXPECT_TRUE(inTheWorld());
    EXPECT_EQ(config::GameConfig::passWord, world.gateway->accounts["dragon"]) << "as the gateway told it";

    stop();
    // The account saved last is the one shown. The dragon's account was kept in the first run; "!"
    // spoils its filled-in password, and choosing it again from the list brings the right one
    // back.
    saveAccount("tiger");
    start();
    ASSERT_TRUE(play("wait for \"tiger\" within 1min\ntap savedAccounts\ntap \"dragon\"\ntap password\n"
                     "type \"!\"\ntap accountLogin\nwait for \"账号不存在或密码不正确，请重新输入\"\n"
                     "tap savedAccounts\ntap \"dragon\"\ntap accountLogin\nwait for \"进入游戏\""));
    // The settings are global, so later tests in this process would get the form as well.
    config::settings().accountForm = false;
}

TEST_F(LoginRoadTest, AfterALogoutSomebodyElseMayPlay) {
    world.game->addRole("ann", "安");
    world.game->addRole("bob", "博");
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    stores::SetupData::bgSoundVolume = 0.25;
    modules::storage::LocalStorageManager::getInstance().savaData();
    world.command("close");
    ASSERT_TRUE(play("wait 1s")); // he leaves while the game tries to get back
    modules::logout::LoginOutManager::getInstance().loginOut();
    EXPECT_EQ(stores::SetupData::bgSoundVolume, 0.25) << "the settings are the player's again";
    ASSERT_TRUE(play("wait 10s")); // nobody goes back by himself
    EXPECT_FALSE(world.game->players()[0]->guest);

    // The same channel now reports somebody else, so the login leads to bob's role, and the third
    // entry becomes the password.
    world.gateway->services["login"] = [](const platform::List&) {
        return platform::List{true, "bob", "another password"};
    };
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(inTheWorld());
    EXPECT_TRUE(world.game->players()[1]->inScene);
    EXPECT_EQ(config::GameConfig::passWord, "another password");
}

TEST_F(LoginRoadTest, WhoIsCalledByHisNumberMayTakeAName) {
    const auto role = world.game->addRole("ann", "")->role;
    role->name = std::to_string(role->id);
    role->mapId = 1003;
    role->tileX = 76;
    role->tileY = 60;
    ASSERT_TRUE(chooseServer());
    world.furnish();
    ASSERT_TRUE(play("wait for \"合服重名，是否立即改名？\"\ntap \"  确定  \"\nwait for \"角色呢称修改\"\n"
                     "tap newName\ntype \"龙女\"\ntap \" 确 定 \"\nwait without \"角色呢称修改\"\n"
                     "wait for \"龙女\""));
    EXPECT_EQ(role->name, "龙女");
}

TEST_F(LoginRoadTest, ATroubledFirstLoginLeadsBackToTheServers) {
    world.game->addRole("ann", "安");
    ASSERT_TRUE(play("wait for loginButton within 1min\ntap loginButton"));
    ASSERT_TRUE(play("tap \"19 --- 27服\"\ntap \"23区 青云\"\ntap \"进入游戏\"\n"
                     "wait for \"服务器正在维护中\"\ntap \"公测新服\"\ntap \"二十五区 剑气如虹\""));
    auto& gatewayLogin = world.gateway->services["login"];
    const auto welcome = gatewayLogin;
    // For troubles that need no undoing, since a spoiled request removes its own hook.
    const auto nothing = [] {};
    // Each is tried from the choice of a server. The game server closes the line for 20 seconds,
    // as long as the loop waits, so that repeated attempts fail too; the silent one after it sets
    // a new hook in place of that.
    const struct {
        const char* name;
        std::function<void()> begin, end;
    } troubles[] = {
        {"the gateway refuses",
         [&] { gatewayLogin = [](const platform::List&) {
                   return platform::List{false, "维护"};
               }; },
         [&] { gatewayLogin = welcome; }},
        {"the account server is full", [&] { world.account->refusal = 21; },
         [&] { world.account->refusal = 0; }},
        {"the account server is not there", [&] { world.account->shut(); }, [&] { world.account->open(); }},
        {"the account server is silent", [&] { spoil(*world.account, Protocol::LOGIN_ACCSERVER, silence); },
         nothing},
        {"the account server closes", [&] { spoil(*world.account, Protocol::LOGIN_ACCSERVER, closeLine); },
         nothing},
        {"the game server is not there", [&] { world.game->shut(); }, [&] { world.game->open(); }},
        {"the game server closes", [&] { spoil(*world.game, Protocol::GAMESERVER_INFO, closeLine, 20); },
         nothing},
        {"the game server is silent", [&] { spoil(*world.game, Protocol::GAMESERVER_INFO, silence); },
         nothing},
    };
    for (const auto& trouble : troubles) {
        SCOPED_TRACE(trouble.name);
        trouble.begin();
        ASSERT_TRUE(play("tap \"进入游戏\"\nwait 20s"));
        trouble.end();
        EXPECT_FALSE(world.game->players()[0]->guest);
    }
    ASSERT_TRUE(play("tap \"进入游戏\"\nwait 2s"));
    EXPECT_TRUE(inTheWorld());
}

TEST_F(LoginRoadTest, TheGatewaysTextsAreNoMarkupAndItsSecretsStayHidden) {
    for (auto& server : world.gateway->list) server.name = "<font color='#ff0000'>一</font>区"; // markup
    world.gateway->services["login"] = [](const platform::List&) {
        // A refusal with a third entry, which must show up neither on the screen nor in the log.
        return platform::List{false, "<b>维护", "secret"};
    };
    std::string logged;
    platform::LogSink sink;
    // The lambda passes each line on to the former sink, which setLogSink() returns only after the
    // new one is in place. A line logged in between finds `sink` empty, hence the test.
    sink = platform::setLogSink([&](platform::LogLevel level, std::string_view line) {
        logged += line;
        if (sink) sink(level, line);
    });
    // The script expects the server's name without its tags, but the refusal with its tag spelled
    // out.
    EXPECT_TRUE(play("wait for loginButton within 1min\ntap loginButton\nwait for \"一区\"\n"
                     "tap \"进入游戏\"\nwait for \"登录失败:<b>维护\""));
    platform::setLogSink(sink);
    const auto noSecret = testing::Not(testing::HasSubstr("secret"));
    EXPECT_THAT(app::textsIn(*game), testing::Each(noSecret));
    EXPECT_THAT(logged, noSecret);
}

TEST_F(LoginRoadTest, ServersThatComeAfterAnEmptyListAreOffered) {
    auto servers = std::exchange(world.gateway->list, {});
    ASSERT_TRUE(play("wait for loginButton within 1min\ntap loginButton\nwait for \"进入游戏\""));
    // The largest id tests the grouping at its edge: the first group is expected to end at
    // 536870912, which is 2147483647 divided by 4 and rounded up.
    servers.back().id = INT32_MAX;
    world.gateway->list = servers;
    // Nothing is tapped until the group appears, so the game has to ask for the list again by
    // itself.
    EXPECT_TRUE(play("wait for \"1 --- 536870912服\" within 6min\ntap \"进入游戏\"\nwait for createRole"));
}

TEST_F(LoginRoadTest, OnlyASwipeThatBeginsOnThePictureChangesTheSex) {
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(play("wait for roleName"));
    ui::UiInput* const name = app::allIn<ui::UiInput>(*game).back();
    ui::UiTabButtons* const sexes = app::allIn<ui::UiTabButtons>(*game).back();
    ASSERT_TRUE(play("drag 300,300 to 400,300"));
    EXPECT_EQ(sexes->selectIndex(), 1u);
    ASSERT_TRUE(play("drag 300,300 to 5,5")); // ends elsewhere
    // The name is set before the last swipe so that it shows whether the swipe touched it as well.
    name->setText("安");
    ASSERT_TRUE(play("drag 5,5 to 400,300"));
    EXPECT_EQ(sexes->selectIndex(), 1u);
    EXPECT_EQ(name->text(), "安");
}

TEST_F(LoginRoadTest, ARoleThatWasNotMadeCanBeMadeAgain) {
    // Somebody else has the name already, so the server refuses the first attempt, and another
    // name is drawn for the following ones.
    world.game->addRole("bob", "安");
    ASSERT_TRUE(chooseServer());
    ASSERT_TRUE(play("wait for roleName"));
    app::allIn<ui::UiInput>(*game).back()->setText("安");
    ASSERT_TRUE(play("tap createRole\nwait for \"角色命名重复\"\ntap randomName"));
    // Each trouble hits one request. After the closed line the creation is tried again from the
    // same screen; after the silence the script goes on from the choice of a server.
    spoil(*world.game, Protocol::MSG_CREATEROLE, closeLine);
    ASSERT_TRUE(play("tap createRole\nwait 8s"));
    spoil(*world.game, Protocol::MSG_CREATEROLE, silence);
    ASSERT_TRUE(play("tap createRole\nwait 16s\ntap \"进入游戏\"\ntap leaveCreation\ntap \"进入游戏\"\n"
                     "tap createRole"));
    EXPECT_TRUE(inTheWorld());
}

TEST_F(LoginRoadTest, AHeroWhoWasCutOffComesBack) {
    world.game->addRole("ann", "安");
    ASSERT_TRUE(chooseServer());
    const auto cut = [&] { world.command("close"); };
    // An entry without `end` needs no undoing, and the loop skips the long wait for it. Where a
    // trouble goes with a cut, it is set up first, so that the first attempt to return already
    // meets it.
    const struct {
        const char* name;
        std::function<void()> begin;
        std::function<void()> end = {}; // after some seconds
    } troubles[] = {
        {"the line is cut", cut},
        {"somebody else logs in", [&] { world.command("kick 2"); }},
        {"he does while the account server is away", [&] { world.account->shut(), world.command("kick 2"); },
         [&] { world.account->open(); }},
        {"the account server is away", [&] { world.account->shut(), cut(); }, [&] { world.account->open(); }},
        {"the account server is full", [&] { world.account->refusal = 21, cut(); },
         [&] { world.account->refusal = 0; }},
        {"the account server is silent",
         [&] { spoil(*world.account, Protocol::LOGIN_ACCSERVER, silence), cut(); }},
        {"the game server is away", [&] { world.game->shut(); }, [&] { world.game->open(); }},
        {"the game server closes at the login",
         [&] { spoil(*world.game, Protocol::GAMESERVER_INFO, closeLine), cut(); }},
        {"the game server names no roles",
         [&] { spoil(*world.game, Protocol::GAMESERVER_INFO, silence), cut(); }},
        {"the map does not come",
         [&] { spoil(*world.game, Protocol::MSG_LOGIN_ACTION, silence, 10), cut(); }},
        {"the line is cut while the map loads",
         [&] { spoil(*world.game, Protocol::OPERATE_ITEMS, closeLine), cut(); }},
    };
    ASSERT_TRUE(inTheWorld());
    // Eleven troubles follow and each takes at least one attempt, so six suffice only if the count
    // starts anew after a return.
    leaveAttempts(6); // for each trouble, not for all
    for (const auto& trouble : troubles) {
        SCOPED_TRACE(trouble.name);
        ASSERT_TRUE(inTheWorld());
        trouble.begin();
        if (trouble.end) {
            ASSERT_TRUE(play("wait 12s"));
            trouble.end();
        }
        // Without the wait the next inTheWorld() could still see him from before the cut.
        ASSERT_TRUE(play("wait 1s")); // he is gone
    }
    EXPECT_TRUE(inTheWorld());
}

TEST_F(LoginRoadTest, AGatewayThatNeverAnswersIsSaid) {
    ASSERT_TRUE(play("wait for loginButton within 1min"));
    world.gateway->silent = true;
    EXPECT_TRUE(play("tap loginButton\nwait for \"网络连接失败，请检查网络\" within 2min"));
    const auto boxes = app::allIn<ui::Alert>(*game);
    ASSERT_EQ(boxes.size(), 1u);
    // The reference keeps the box alive, so its address cannot pass to a new one; the comparison
    // below then proves that it is the same box.
    const platform::Ref<ui::Alert> first(boxes[0]);
    EXPECT_TRUE(play("wait 2min"));
    EXPECT_THAT(app::allIn<ui::Alert>(*game), testing::ElementsAre(first.get())) << "once";
}

TEST_F(LoginRoadTest, WhatCannotBeMendedIsSaid) {
    world.game->addRole("ann", "安");
    // The entry that shuts the account server stands last, since nothing opens it again. A refusal
    // is taken back at the start of each round.
    const struct {
        const char* text;
        std::function<void()> begin;
    } troubles[] = {
        {"系统错误：服务器爆满，请稍后再试或登录其它服务器",
         [&] { world.command("kick 7"), world.command("close"); }},
        {"账号重复登录，你被别人踢下线了", [&] { world.command("kick 1"), world.command("close"); }},
        {"账号被封停", [&] { world.account->refusal = 12, world.command("close"); }},
        {"重连超时，请退出重登录", [&] { leaveAttempts(2), world.account->shut(), world.command("close"); }},
    };
    for (const auto& trouble : troubles) {
        SCOPED_TRACE(trouble.text);
        world.account->refusal = 0;
        ASSERT_TRUE(chooseServer());
        ASSERT_TRUE(play("wait 2s"));
        ASSERT_TRUE(inTheWorld());
        trouble.begin();
        const std::string told = "wait for \"" + std::string(trouble.text) + "\" within 1min";
        EXPECT_TRUE(play(told));
        // Another message and the closing of all windows come on top; the first text must still be
        // there, or be there again, afterwards.
        ui::Alert::show("an invitation");
        config::Common::app->localDispatch(config::UiEvent::CLOSE_ALL_WINDOW);
        EXPECT_TRUE(play(told + "\nwait 8s")) << "nothing takes its place";
        EXPECT_FALSE(world.game->players()[0]->guest) << "nor does he go back by himself";
        stop();
        start();
    }
}

} // namespace

// A client without a picture: the real connections and messages, and just enough to follow the login.
#pragma once

#include "config/GameConfig.h"
#include "config/events/LoginEvent.h"
#include "config/events/Messages.h"
#include "framework/Application.h"
#include "net/Connections.h"
#include "net/SendActionManager.h"
#include "net/messages/CharacterMessages.h"
#include "platform/Frames.h"
#include "world/Services.h"

#include <gtest/gtest.h>

namespace world {

// Servers and client run in one process, and both move on only while frames are run, so a test
// waits with framesUntil() or next(). The login is driven by events that ear_ passes to hear():
// the account's answer opens the game connection, the list of roles leads to a choice or a new
// role, and CREATEHERO fills hero.
class ClientTest : public testing::Test {
protected:
    ClientTest() {
        config::Common::app = framework::Application::createApplication("test");
        ear_->test = this;
        config::Common::app->addObserver(ear_);
        // The servers listen before any login, because hear() asks the game server for its port.
        EXPECT_TRUE(world.listen());
        world.invite();
    }
    ~ClientTest() override {
        // The sockets sit in static slots and would outlive the test, so they are dropped while
        // the application is still there.
        for (auto* slot :
             {&net::CommonNet::ACC_SOCKET, &net::CommonNet::GAME_SOCKET, &net::CommonNet::POSTBAR_SOCKET})
            net::CommonNet::drop(*slot);
        config::Common::app = nullptr;
        framework::Application::deleteApplication("test");
    }

    // The way from the account's name to the hero, with a new role where the account has none.
    void login(const std::string& account, const std::string& newRole = "新人") {
        // Emptied so that a second login in the same test can be awaited by hero != nullptr as
        // well.
        hero = nullptr;
        newRole_ = newRole;
        config::GameConfig::userName = account;
        const auto socket = platform::make<net::AccSocket>();
        net::CommonNet::ACC_SOCKET = socket;
        socket->connect(config::GameConfig::accSocketIp, config::GameConfig::accSocketPort);
    }
    // A failed ASSERT leaves this method only; the test that called it goes on.
    void loginAndEnter(const std::string& account) {
        login(account);
        ASSERT_TRUE(framesUntil([&] { return hero != nullptr; }));
        say(net::MsgLoginActionVo(net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTENTERMAP));
        // Asks the server's own state, so afterwards the scene already knows the hero.
        ASSERT_TRUE(framesUntil([&] { return findPlayer(world, hero->id)->inScene; }));
    }
    // Takes an rvalue, so a caller who needs the request again has to pass a copy.
    static void say(net::SendVo&& request) { net::SendActionManager::getInstance().sendMsgVo(request); }

    // Waits for the next event of a name and gives what it carries.
    platform::Value next(std::string_view event) {
        // Everything heard before the event is thrown away together with it: after A, B, C a call
        // for B leaves C. Tests therefore have to ask in the order of arrival. When the wait
        // fails, the test is marked as failed and an empty value comes back.
        const auto found = [&] {
            return std::find_if(heard.begin(), heard.end(), [&](const auto& e) { return e.first == event; });
        };
        EXPECT_TRUE(framesUntil([&] { return found() != heard.end(); })) << event;
        if (found() == heard.end()) return {};
        // Copied before the erase destroys the element.
        const platform::Value value = found()->second;
        heard.erase(heard.begin(), found() + 1);
        return value;
    }
    template <class Vo>
    Ref<Vo> next(std::string_view event) {
        // A missing or different object becomes an empty Vo, so callers may use -> without a
        // check.
        const auto told = next(event).object<Vo>();
        return told ? told : platform::make<Vo>();
    }

    World world;
    Ref<config::PlayerVo> hero;
    std::vector<std::pair<std::string, platform::Value>> heard; // events of the names that listen() was given

    // Has to be called before the event can arrive, since nothing is kept for names that no ear
    // listens to.
    void listen(std::vector<std::string> events) {
        const auto ear = platform::make<Ear>("more");
        ear->test = this;
        ear->names = std::move(events);
        config::Common::app->addObserver(ear);
    }

private:
    struct Ear : framework::Observer {
        using Observer::Observer;
        ClientTest* test = nullptr;
        std::vector<std::string> names = {std::string(config::LoginEvent::MSG_LOGIN_ACC),
                                          std::string(config::LoginEvent::MSG_LOGIN_SERVER),
                                          std::string(config::Messages::CREATEHERO)};
        framework::EventList localEvents() override {
            framework::EventList list;
            for (const auto& name : names)
                list.push_back({name, [this, name](framework::Arguments values) {
                                    test->hear(name, values.empty() ? platform::Value() : values[0]);
                                }});
            return list;
        }
    };

    void hear(std::string_view event, const platform::Value& value) {
        if (event == config::LoginEvent::MSG_LOGIN_ACC) {
            const auto answer = value.object<net::AccLoginReceiveVo>();
            // The account connection has done its work once the answer is here; number and ticket
            // from that answer open the game connection.
            net::CommonNet::drop(net::CommonNet::ACC_SOCKET);
            const auto socket = platform::make<net::GameSocket>(answer->idAccount, answer->serverTicket);
            net::CommonNet::GAME_SOCKET = socket;
            account_ = answer->idAccount;
            socket->connect("127.0.0.1", world.game->port());
        } else if (event == config::LoginEvent::MSG_LOGIN_SERVER) {
            const platform::List& roles = value.list();
            // An account without roles gets one with the name given to login(). Otherwise the
            // first role of the list is taken and newRole_ is ignored.
            if (roles.empty()) {
                net::CreateRoleSendVo wish;
                wish.name = newRole_;
                wish.accountId = static_cast<int32_t>(account_);
                say(std::move(wish));
            } else {
                say(net::ServerRoleLoginVo(account_, roles[0].object<config::PlayerVo>()->name));
            }
        } else if (event == config::Messages::CREATEHERO) {
            hero = value.object<config::PlayerVo>();
        } else {
            heard.emplace_back(event, value);
        }
    }

    Ref<Ear> ear_ = platform::make<Ear>("login");
    std::string newRole_;
    uint32_t account_ = 0;
};

} // namespace world

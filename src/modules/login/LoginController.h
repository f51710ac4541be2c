// Leads from the start, or from a logout, into the world: owns the screens before it and the connections of
// the login.
//
// The way: a server is chosen (MSG_LOGIN_TO_SERVER); the account server gives a ticket for the game server;
// that one lists the account's roles; one of them logs in or is made; the hero's record and his map arrive.
// Wherever it ends before that, the player chooses anew while the login screen is there, and later the
// reconnection takes over.
#pragma once

#include "framework/Observer.h"
#include "modules/login/CreateRole.h"
#include "modules/login/Login.h"
#include "modules/login/SelectRole.h"
#include "net/messages/LoginMessages.h"

namespace modules::login {

class LoginController final : public framework::Observer {
public:
    static constexpr int64_t PATIENCE = 15'000; // milliseconds for each step that a server has to take

    framework::EventList localEvents() override;

private:
    void appStart();
    void logout();
    void selectServerShowHandler();
    void loginBtnHideHandler();
    void loginDisplayHandler();

    void loginToServerHandler();
    void onAccloginReceiveHandler(Ref<net::AccLoginReceiveVo> answer);
    void loginToGameServer();
    void onServerLoginReceiveHandler(std::vector<Ref<config::PlayerVo>> roles);
    void selectRole();
    void createRole();
    void createBack();
    void send(const std::string& roleName);
    void leaveLogin();
    void onCreateRoleHandler(Ref<net::CreateRoleReceVo> answer);
    void roleOpertInfo(Ref<net::RoleOperteReceiveVo> answer);
    void heroCame();
    void onLoginAction(Ref<net::MsgLoginActionReceiveVo> answer);

    // From here on a server has to answer in time.
    void expectAnswer();
    void expectNothing() { platform::clock().cancel(patience_); }
    // The way has ended.
    void giveUp();
    void chooseAnew();

    Ref<Login> login_;
    Ref<SelectRole> selectRole_;
    Ref<CreateRole> createRole_;
    platform::Clock::Timer patience_ = 0;
};

} // namespace modules::login

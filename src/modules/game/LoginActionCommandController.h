// Takes the game server's answers to the requests with which a session begins, and to the heartbeat.
#pragma once

#include "framework/Observer.h"
#include "net/messages/LoginMessages.h"

namespace modules::game {

class LoginActionCommandController final : public framework::Observer {
public:
    static constexpr std::string_view NAME = "LoginActionCommandController";

    LoginActionCommandController() : Observer(std::string(NAME)) {}
    framework::EventList localEvents() override;

private:
    void onLoginActionHandler(platform::Ref<net::MsgLoginActionReceiveVo> answer);
    void enterMap(const net::LoginAction& answer);
};

void addLoginActionCommandController(framework::Application& application);

} // namespace modules::game

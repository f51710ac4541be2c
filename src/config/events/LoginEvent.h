// The way from the account to the game server, and the heartbeat.
#pragma once

#include "framework/Event.h"
#include "platform/core/Object.h"

#include <vector>

namespace net {
struct AccLoginReceiveVo;
struct CreateRoleReceVo;
struct HeartBeatReceiveVo;
struct MsgLoginActionReceiveVo;
} // namespace net

namespace config {

using framework::Event;

struct PlayerVo;

// The net payloads are records that were received; the events without a payload only mark a
// moment, so their listeners must get any details elsewhere.
struct LoginEvent {
    static constexpr Event<net::AccLoginReceiveVo> MSG_LOGIN_ACC{"msg_login_acc"};
    // The account's roles.
    static constexpr Event<std::vector<platform::Ref<PlayerVo>>> MSG_LOGIN_SERVER{"msg_login_server"};
    // Easy to mix up with LOGIN_TO_SERVER below: neither takes an argument, so the compiler cannot
    // tell a wrong choice from a right one.
    static constexpr Event<> MSG_LOGIN_TO_SERVER{"msg_login_to_server"};
    static constexpr Event<net::MsgLoginActionReceiveVo> MSG_LOGIN_ACTION{"msg_login_action"};
    static constexpr Event<net::HeartBeatReceiveVo> MSG_HEARTBEAT{"msg_heartbeat"};
    static constexpr Event<> LOGIN_TO_SERVER{"login_to_serve"};
    static constexpr Event<net::CreateRoleReceVo> MSG_CREATE_ROLE_RES{"msg_create_role_res"};
    // A separate event from Messages::MSG_LOGIN_OUT, with a text of its own; a listener to one has
    // not subscribed to the other.
    static constexpr Event<> LOGOUT{"logout"};
};

} // namespace config

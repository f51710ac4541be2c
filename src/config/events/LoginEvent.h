// The way from the account to the game server, and the heartbeat.
// Names of framework events, with the values that they carry.
#pragma once

#include <string_view>

namespace config {

struct LoginEvent {
    static constexpr std::string_view MSG_LOGIN_ACC = "msg_login_acc"; // AccLoginReceiveVo
    // The account's roles (a list of PlayerVo).
    static constexpr std::string_view MSG_LOGIN_SERVER = "msg_login_server";
    static constexpr std::string_view MSG_LOGIN_TO_SERVER = "msg_login_to_server";
    static constexpr std::string_view MSG_LOGIN_ACTION = "msg_login_action"; // MsgLoginActionReceiveVo
    static constexpr std::string_view MSG_HEARTBEAT = "msg_heartbeat";       // HeartBeatReceiveVo
    static constexpr std::string_view LOGIN_TO_SERVER = "login_to_serve";
    static constexpr std::string_view MSG_CREATE_ROLE_RES = "msg_create_role_res"; // CreateRoleReceVo
    static constexpr std::string_view LOGOUT = "logout";
};

} // namespace config

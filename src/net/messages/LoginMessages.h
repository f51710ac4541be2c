// The way from the account into the game, and what keeps the session: roles, login actions, kicks, renaming
// and the settings that the server keeps.
#pragma once

#include "config/RoleRecords.h"
#include "net/Message.h"
#include "net/Protocol.h"

#include <array>

namespace net {

// Goes out on the account connection as soon as it stands. Never logged.
struct AccLoginVo : SendVo {
    AccLoginVo() : SendVo(Protocol::LOGIN_ACCSERVER) {}
    std::string userName, passWord;
    std::string gameSocketLine;

    void layout(Wire& w) override;
};

struct AccLoginReceiveVo : ReceiveVo {
    uint32_t idAccount = 0;
    // Opens the game server, unless it is a refusal: 1 wrong password or no such account, 10 server not
    // started, 12 account banned, 13 account may not log in, 20 server busy, 21 server full, 999 database
    // error.
    uint32_t serverTicket = 0;
    uint32_t gsIndex = 0; // the game server to use, counted from 0 in the list
    // Servers parted by ";", their fields by ":" (1 host, 2 port, 3 players).
    std::string gameListStr;

    void layout(Wire& w) override;
};

// The payload of the game server's login: an account with its ticket and line, or ticket 0 and a role's name.
struct GameServerLogin : SendVo {
    GameServerLogin() : SendVo(Protocol::GAMESERVER_INFO) {}
    uint32_t idAccount = 0, serverTicket = 0;
    std::string paramStr1;

    void layout(Wire& w) override;
};
struct ServerGameLoginVo : GameServerLogin {
    ServerGameLoginVo(uint32_t account, uint32_t ticket, std::string line) {
        idAccount = account;
        serverTicket = ticket;
        paramStr1 = std::move(line);
    }
};
struct ServerRoleLoginVo : GameServerLogin {
    ServerRoleLoginVo(uint32_t account, std::string roleName) {
        idAccount = account;
        paramStr1 = std::move(roleName);
    }
};

// The account's roles.
struct ServerLoginReceiveVo : ReceiveVo {
    std::vector<platform::Ref<config::PlayerVo>> roles;

    void layout(Wire& w) override;
};

struct CreateRoleSendVo : SendVo {
    CreateRoleSendVo();
    std::string name;
    int32_t sex = 0; // 0 man, 1 woman
    int32_t accountId = 0;
    std::string rolePassword; // a setting, the same for all roles; never logged

    void layout(Wire& w) override;
};

struct CreateRoleReceVo : ReceiveVo {
    std::string name;
    std::string idAccount;
    int32_t result = 0; // 0 the name is taken, 1 created, 2 changed, 3 the role password is wrong

    void layout(Wire& w) override;
};

struct RoleOperte {
    uint32_t nAccount = 0;
    uint32_t nId = 0;     // the role
    uint32_t nStatus = 0; // asked for: 0 delete, 1 restore; answered: the role's new `survival`

protected:
    void payload(Wire& w) { w.u32s(nAccount, nStatus, nId); }
};
struct RoleOperteSendVo : SendVo, RoleOperte {
    RoleOperteSendVo() : SendVo(Protocol::MSG_ROLEOPERTE) {}
    void layout(Wire& w) override { payload(w); }
};
struct RoleOperteReceiveVo : ReceiveVo, RoleOperte {
    void layout(Wire& w) override { payload(w); }
};

struct LoginAction {
    int32_t action = 0;
    int32_t result = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0; // 16 bits on the wire
    int32_t param5 = 0, param6 = 0;

protected:
    void payload(Wire& w);
};
// The requests with which a session begins, and the heartbeat.
struct MsgLoginActionVo : SendVo, LoginAction {
    static constexpr int32_t MSG_LOGIN_ACTION_REQUESTMAPINFO = 1;
    static constexpr int32_t MSG_LOGIN_ACTION_REQUESTENTERMAP = 2;
    static constexpr int32_t MSG_LOGIN_ACTION_CLIENTINITCOMPLETED = 3;
    static constexpr int32_t MSG_LOGIN_ACTION_FEEPOINT = 4;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYSERVERLIST = 5;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYITEMLIST = 6;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYEUDEMONLIST = 7;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYSKILLLIST = 8;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYUSERKEYLIST = 9;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYCDLIST = 10;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYMISSIONLIST = 11;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYACTIVITYCONFIG = 12;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYFRIENDLIST = 13;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYUSERATTRIBUTE = 14;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYDAYMASK3 = 15;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYBIGHPMP = 16;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYSYNDICATEINFO = 17;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYALLBUFF = 18;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYAUTOFIGHTINFO = 19;
    static constexpr int32_t MSG_LOGIN_ACTION_UPDATESTARBRANDTRAINTIME = 20;
    static constexpr int32_t MSG_LOGIN_ACTION_UPDATETEAMINFO = 21;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYMARRYINFO = 22;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYMOUNTMIRAGEINFO = 23;
    static constexpr int32_t MSG_LOGIN_ACTION_QUERYSTORYFBINFO = 24;
    static constexpr int32_t MSG_LOGIN_ACTION_SYNCHRONIZEUNIONINFO = 25;

    explicit MsgLoginActionVo(int32_t action = 0) : SendVo(Protocol::MSG_LOGIN_ACTION) {
        this->action = action;
    }
    void layout(Wire& w) override { payload(w); }
};
struct MsgLoginActionReceiveVo : ReceiveVo, LoginAction {
    void layout(Wire& w) override { payload(w); }
};

// The server's clock, made from the answer to a heartbeat.
struct HeartBeatReceiveVo : platform::Object {
    int32_t year = 0, month = 0, day = 0, hour = 0, minutie = 0;
    int32_t second = 0; // since 1970-01-01 00:00 UTC

    void decode(const LoginAction& answer) { second = answer.param5; }
};

struct KickPlayerReceVo : ReceiveVo {
    static constexpr int32_t KICK_REASON_TYPE_DEFAULT = 0;
    static constexpr int32_t KICK_REASON_TYPE_BE_KICK_ANOTHER = 1;
    static constexpr int32_t KICK_REASON_TYPE_ANOTHER_LOGIN = 2;
    static constexpr int32_t KICK_REASON_TYPE_RELATION_SERVER = 3;
    static constexpr int32_t KICK_REASON_TYPE_ACCOUNT_SERVER = 4;
    static constexpr int32_t KICK_REASON_TYPE_KEY_TIMEOUT = 5;
    static constexpr int32_t KICK_REASON_TYPE_VERSION = 6;
    static constexpr int32_t KICK_REASON_TYPE_FULL = 7;
    static constexpr int32_t KICK_REASON_TYPE_SYSTEM = 8;
    static constexpr int32_t KICK_REASON_TYPE_NOT_ALLOW = 9;
    static constexpr int32_t KICK_REASON_RESEX = 12;

    int32_t reason = 0;

    // What the player is told; empty for reasons that say nothing by themselves.
    static std::string_view KICK_DES(int32_t reason);

    void layout(Wire& w) override { w.i32(reason); }
};

// Renames the hero or the hero's guild.
struct RenameInfoSendVo : SendVo {
    RenameInfoSendVo() : SendVo(Protocol::MSG_RENAME) {}
    uint32_t sAction = 0; // RenameInfoReceVo::ROLE or UNITY
    uint32_t sResult = 0;
    uint32_t nId = 0;
    uint32_t nParam1 = 0;
    std::string szNewName;

    void layout(Wire& w) override;
};

struct RenameInfoReceVo : ReceiveVo {
    static constexpr uint32_t ROLE = 1;
    static constexpr uint32_t UNITY = 2;

    uint32_t sAction = 0;
    uint32_t sResult = 0; // 0 is done
    uint32_t nId = 0;
    uint32_t nParam1 = 0;
    std::string szNewName;

    void layout(Wire& w) override;
};

// A pet has a new name, or a role belongs to another guild.
struct RenameReceVo : ReceiveVo {
    static constexpr int32_t MSG_PETRENAME = 100;
    static constexpr int32_t MSG_ANIMAL_RENAME = 49; // role `param1`, guild `param2`

    int32_t action = 0;
    int32_t id = 0;
    int32_t param1 = 0, param2 = 0, param3 = 0, param4 = 0;
    std::string newName;

    void layout(Wire& w) override;
};

// What the server keeps of the role's settings: 36 numbers, of which the client uses one bit.
struct DataSave {
    static constexpr uint32_t ALLOW_ADD_FRIEND = 2; // in params[35]

    int32_t action = 0;
    std::array<uint32_t, 36> params{};

protected:
    void payload(Wire& w);
};
struct DataSaveSendVo : SendVo, DataSave {
    static constexpr int32_t SENDACTION = 0;

    explicit DataSaveSendVo(bool isAllowAddFriend = false) : SendVo(Protocol::MSG_DATASAVA) {
        params[35] = isAllowAddFriend ? ALLOW_ADD_FRIEND : 0;
    }
    void layout(Wire& w) override { payload(w); }
};
struct DataSaveReceiveVo : ReceiveVo, DataSave {
    static constexpr int32_t INIT = 1; // the saved settings, after the login

    bool isAllowAddFriend() const { return params[35] & ALLOW_ADD_FRIEND; }
    void layout(Wire& w) override { payload(w); }
};

} // namespace net

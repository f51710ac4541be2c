/*
 * Lays out the messages of logging in, choosing and creating a role, renaming, being disconnected
 * and saving data, and registers them. Login takes two steps: the account request goes over a line
 * of its own, then the game server is sent an account number and ticket and answers with the
 * roles. Fields pass through the Wire in the order of the bytes, and texts with a number have that
 * width in the format.
 */
#include "net/messages/LoginMessages.h"

#include "config/Settings.h"
#include "config/events/LoginEvent.h"
#include "config/events/UiEvent.h"
#include "net/MessageTable.h"

namespace net {

using config::LoginEvent;
using config::PlayerVo;
using config::UiEvent;

void AccLoginVo::layout(Wire& w) {
    w.text(userName, 36);
    w.text(passWord, 64);
    w.text(gameSocketLine, 16);
    w.skip(16);
}

void AccLoginReceiveVo::layout(Wire& w) {
    // The request to the game server starts with the same two fields, account and ticket.
    w.u32s(idAccount, serverTicket, gsIndex);
    w.text(gameListStr, 320);
}

void GameServerLogin::layout(Wire& w) {
    w.u32s(idAccount, serverTicket);
    w.skip(4);
    w.text(paramStr1, 320);
}

void ServerLoginReceiveVo::layout(Wire& w) {
    // The account stands once before the list, while each role keeps its own copy. It starts from
    // the first role, or 0 without roles, and is then entered into every role below.
    uint32_t account = roles.empty() ? 0 : roles.front()->idAccount;
    w.u32(account);
    w.skip(8 + 320);
    w.list<int32_t>(roles, [&](PlayerVo& role) {
        role.idAccount = account;
        w.u32(role.id);
        w.i16(role.level);
        w.u16(role.face);
        w.u16(role.job);
        w.skip(4);
        w.u16(role.survival);
        w.u32s(role.dress, role.weapon);
        // The mount type is reached through a getter and a setter, so its value goes through pass
        // and the result is stored.
        role.setMountType(w.pass<uint32_t>(role.mountType()));
        w.u32(role.sex);
        w.skip(8);
        w.text(role.name, 16);
    });
}

CreateRoleSendVo::CreateRoleSendVo()
    : SendVo(Protocol::MSG_CREATEROLE), rolePassword(config::settings().rolePassword) {}

void CreateRoleSendVo::layout(Wire& w) {
    // Derived from the sex and not kept in the message: sex 0 gives 1, sex 1 gives 2.
    int32_t lookface = sex + 1;
    w.text(name, 16);
    w.text(rolePassword, 16);
    w.u32(accountId);
    w.i16(lookface);
    w.i16(sex);
}

void CreateRoleReceVo::layout(Wire& w) {
    w.text(name, 16);
    // The account is a text here, unlike the number in the login messages.
    w.text(idAccount, 16);
    w.u32(result);
}

void LoginAction::payload(Wire& w) {
    // These six are 32-bit fields but take 16 bits each on the wire, so larger values do not fit.
    // With the two full numbers below, the payload takes 20 bytes.
    for (int32_t* field : {&action, &result, &param1, &param2, &param3, &param4}) w.i16(*field);
    w.i32s(param5, param6);
}

// The views point to literals, so they stay valid for good. A reason without a case gives an empty
// text.
std::string_view KickPlayerReceVo::KICK_DES(int32_t reason) {
    switch (reason) {
    case KICK_REASON_TYPE_RELATION_SERVER:
    case KICK_REASON_TYPE_SYSTEM:
        return "与服务器断开连接";
    case KICK_REASON_TYPE_ACCOUNT_SERVER:
        return "连接超时";
    case KICK_REASON_TYPE_KEY_TIMEOUT:
        return "登陆key过期";
    case KICK_REASON_TYPE_VERSION:
        return "版本号不对";
    case KICK_REASON_TYPE_FULL:
        return "服务器爆满，请稍后再试或登录其它服务器";
    case KICK_REASON_TYPE_NOT_ALLOW:
        return "服务器未开启";
    case 10:
        return " 账号服务器指示, 被别人踢";
    case 13:
        return "不能登录处于删除状态的账号";
    default:
        return "";
    }
}

void RenameInfoSendVo::layout(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nId, nParam1);
    // The request ends with the name through closing, while the answer has a field of width 32, so
    // one layout cannot stand in for the other.
    w.closing(szNewName);
}

void RenameInfoReceVo::layout(Wire& w) {
    w.u16(sAction);
    w.u16(sResult);
    w.u32s(nId, nParam1);
    w.text(szNewName, 32);
}

void RenameReceVo::layout(Wire& w) {
    w.u32s(action, id, param1, param2, param3, param4);
    w.texts<int8_t>(newName);
}

void DataSave::payload(Wire& w) {
    w.i8(action);
    // The first three parameters take one byte each, the rest four. Five parameters and the action
    // make 1 + 3 + 8 = 12 bytes. Their number is not sent, so params must already have its proper
    // size when reading.
    for (size_t i = 0; i < params.size(); ++i) i < 3 ? w.i8(params[i]) : w.u32(params[i]);
}

void loginMessages(Tables& t) {
    // Only this request names the account line. Its answer is still registered in the game's
    // table.
    t.game.request<AccLoginVo>(Protocol::LOGIN_ACCSERVER, Line::account);
    t.game.answer<AccLoginReceiveVo>(Protocol::LOGIN_ACCSERVER_REVEIVE, LoginEvent::MSG_LOGIN_ACC);
    t.game.request<GameServerLogin>(Protocol::GAMESERVER_INFO);
    // Listeners get the list of roles, not the message; the account number is already in each
    // role.
    t.game.answer<ServerLoginReceiveVo>(Protocol::GAMESERVER_INFO, [](ServerLoginReceiveVo& vo) {
        raise(LoginEvent::MSG_LOGIN_SERVER, vo.roles);
    });
    t.game.request<CreateRoleSendVo>(Protocol::MSG_CREATEROLE);
    t.game.answer<CreateRoleReceVo>(Protocol::MSG_CREATEROLE, LoginEvent::MSG_CREATE_ROLE_RES);
    t.game.request<RoleOperteSendVo>(Protocol::MSG_ROLEOPERTE);
    t.game.answer<RoleOperteReceiveVo>(Protocol::MSG_ROLEOPERTE, UiEvent::MSG_ROLEOPERT_INFO);
    t.game.request<MsgLoginActionVo>(Protocol::MSG_LOGIN_ACTION);
    t.game.answer<MsgLoginActionReceiveVo>(Protocol::MSG_LOGIN_ACTION, LoginEvent::MSG_LOGIN_ACTION);
    t.game.answer<KickPlayerReceVo>(Protocol::MSG_KICK_PLAYER, UiEvent::KICK_PLAYER_EVENT);
    t.game.request<RenameInfoSendVo>(Protocol::MSG_RENAME);
    t.game.answer<RenameInfoReceVo>(Protocol::MSG_RENAME, UiEvent::MSG_RENAMEINFO_COMMAND);
    t.game.answer<RenameReceVo>(Protocol::MSG_NAME, UiEvent::MSG_RENAME);
    t.game.request<DataSaveSendVo>(Protocol::MSG_DATASAVA);
    t.game.answer<DataSaveReceiveVo>(Protocol::MSG_DATASAVA, UiEvent::DATA_SAVE);
}

} // namespace net

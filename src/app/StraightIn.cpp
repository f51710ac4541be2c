/*
 * Plays the part of the login screens by answering messages. construct() opens the account
 * connection, onAccount() exchanges it for the game connection, and onRoles() logs a role in or
 * asks for a new one. After that the server's answers are turned into the local messages
 * ENTER_MAP_INFO and PLAYER_ENTERMAP. account_ carries the account's number from the first answer
 * to the role requests.
 */
#include "app/StraightIn.h"

#include "config/GameConfig.h"
#include "config/events/LoginEvent.h"
#include "config/events/PlayerActionEvents.h"
#include "net/Connections.h"
#include "net/SendActionManager.h"
#include "net/messages/SceneMessages.h"

namespace app {

using config::GameConfig;
using config::LoginEvent;
using config::PlayerActionEvents;
using net::CommonNet;
using platform::make;
using platform::Ref;

static void send(net::SendVo&& vo) {
    net::SendActionManager::getInstance().sendMsgVo(vo);
}

void StraightIn::construct() {
    Observer::construct();
    // The name must be there before the connection opens; onRoles() also gives it to a new role.
    if (GameConfig::userName.empty()) GameConfig::userName = "developer";
    const auto socket = make<net::AccSocket>();
    // onAccount() takes the socket out of this slot again.
    CommonNet::ACC_SOCKET = socket;
    socket->connect(GameConfig::accSocketIp, GameConfig::accSocketPort);
}

framework::EventList StraightIn::localEvents() {
    return {handles(LoginEvent::MSG_LOGIN_ACC, &StraightIn::onAccount),
            handles(LoginEvent::MSG_LOGIN_SERVER, &StraightIn::onRoles),
            handles(LoginEvent::MSG_LOGIN_ACTION, &StraightIn::onAction),
            handles(PlayerActionEvents::MSG_PLAYER_SMALL_ACTION, &StraightIn::onSmallAction),
            handles(PlayerActionEvents::PLAYER_ENTERMAP_COMMAND, &StraightIn::onSeen)};
}

void StraightIn::onAccount(Ref<net::AccLoginReceiveVo> answer) {
    const std::string& list = answer->gameListStr; // "1:host:port:players"
    // Both positions point just behind a colon. For "1:abc:9000:5" host is 2 and port is 6, so the
    // host is the 3 characters from 2, "abc", and atoi() reads 9000 and stops at the next colon.
    const size_t host = list.find(':') + 1, port = list.find(':', host) + 1;
    // The slot is emptied before the socket is disposed, so code that runs during dispose() finds
    // no account socket there.
    std::exchange(CommonNet::ACC_SOCKET, nullptr)->dispose();
    account_ = answer->idAccount;
    const auto socket = make<net::GameSocket>(account_, answer->serverTicket);
    CommonNet::GAME_SOCKET = socket;
    socket->connect(list.substr(host, port - 1 - host), uint32_t(atoi(list.c_str() + port)));
}

void StraightIn::onRoles(const platform::Value& roles) {
    // Only the first entry is looked at. If it holds no PlayerVo, a role is asked for instead.
    if (const auto role = roles[size_t(0)].object<config::PlayerVo>())
        return send(net::ServerRoleLoginVo(account_, role->name));
    net::CreateRoleSendVo wish;
    wish.name = GameConfig::userName;
    wish.accountId = int32_t(account_);
    send(std::move(wish));
}

void StraightIn::onAction(Ref<net::MsgLoginActionReceiveVo> answer) {
    // Other login actions pass without effect; only this one carries a place to decode.
    if (answer->action != net::MsgLoginActionVo::MSG_LOGIN_ACTION_REQUESTMAPINFO) return;
    const auto place = make<net::EnterMapActionVo>();
    place->decode(*answer);
    localDispatch(PlayerActionEvents::ENTER_MAP_INFO, place);
}

void StraightIn::onSmallAction(Ref<net::PlayerSmallActionReceiveVo> answer) {
    // Index 5 is the highest one read, hence at least six values. The first value isn't used here:
    // {0, 10, 20, 4, 7, 1001} means tile 10, 20, direction 4, id 7 and map resource 1001.
    if (answer->action != net::PlayerSmallActionType::MSG_SMALL_ACTION_FLYMAP || answer->params.size() < 6)
        return;
    const auto place = make<net::EnterMapActionVo>();
    place->tileX = uint32_t(answer->params[1]);
    place->tileY = uint32_t(answer->params[2]);
    place->dir = uint32_t(answer->params[3]);
    place->id = uint32_t(answer->params[4]);
    place->mapResId = uint32_t(answer->params[5]);
    localDispatch(PlayerActionEvents::ENTER_MAP_INFO, place);
}

// Copies the network record field by field into a new PlayerVo, so listeners of PLAYER_ENTERMAP
// deal with the game's own record and not with the message.
void StraightIn::onSeen(Ref<net::PlayerInfoReceiveVo> told) {
    const auto role = make<config::PlayerVo>();
    role->id = told->id;
    role->type = told->type;
    role->name = told->name;
    role->face = told->face;
    role->sex = told->sex;
    role->job = told->job;
    role->level = told->level;
    role->hp = uint32_t(told->hp);
    role->maxHp = uint32_t(told->maxHp);
    role->mp = uint32_t(told->mp);
    role->maxMp = uint32_t(told->maxMp);
    role->weapon = uint32_t(told->weapon);
    role->setMountType(told->mountType);
    role->pk = told->pk;
    role->pkModel = told->pkModel;
    role->mapId = told->mapId;
    role->tileX = told->tileX;
    role->tileY = told->tileY;
    role->dir = told->dir;
    role->ownerid = uint32_t(told->ownerid);
    // The numbered parameters have fixed meanings in this message: 3 and 5 are the unity's id and
    // job, 6 and 7 the team's id and leader.
    role->unityId = told->param3;
    role->unityJob = told->param5;
    role->teamId = told->param6;
    role->teamLeaderId = told->param7;
    role->unityName = told->unityName;
    localDispatch(PlayerActionEvents::PLAYER_ENTERMAP, role);
}

} // namespace app

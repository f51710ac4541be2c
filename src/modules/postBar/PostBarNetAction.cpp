/*
 * Builds the forum's requests and manages its connection. getLoginKey asks for a key, connect
 * opens a new socket with it, and disconnect ends the visit, while the stage in forum() records
 * how far this has come. Key requests are sent directly; the others pass through sendToForum,
 * which drops them unless the player is logged in. sendWatched also raises requested, the
 * counterpart of the answered signal that the handlers raise.
 */
#include "modules/postBar/PostBarNetAction.h"

#include "config/GameConfig.h"
#include "modules/login/LoginLogic.h"
#include "net/Connections.h"
#include "net/Requests.h"
#include "widgets/Ask.h"

namespace modules::postBar::PostBarNetAction {

namespace {

using config::GameConfig;
using net::CommonNet;
using Message = net::PostbarSendMsgSendVo;
using Stage = PostBarVisit::Stage;

// Tells the forum from which game server the player comes.
template <class Request>
void nameServer(Request& request) {
    // If the server is not found, serverName keeps its default and the request still goes out with
    // the address.
    if (const auto* const server = login::LoginLogic::getServer(int32_t(login::LoginData::serverId)))
        request.serverName = server->name;
    request.serverCfg = GameConfig::accSocketIp + ":" + std::to_string(GameConfig::accSocketPort);
}

// Keys are asked for with net::send and not sendToForum, because the login key is needed before
// there is a forum connection.
void requestKey(int32_t action, int32_t amount) {
    net::PostBarKeySendVo request(action);
    nameServer(request);
    request.param1 = amount;
    net::send(request);
}

bool isConnected() {
    return CommonNet::POSTBAR_SOCKET && CommonNet::POSTBAR_SOCKET->connected();
}

// A request made while not logged in is dropped without a word to the caller.
void sendToForum(net::SendVo& request) {
    if (isLoggedIn()) net::send(request);
}

// For requests whose caller does not watch for the answer itself.
void sendWatched(net::SendVo& request) {
    sendToForum(request);
    PostBarManager::requested();
}

template <class Request>
void requestPage(Request& request, int32_t page) {
    request.page = page;
    // pageCount carries the wanted number of records on a page.
    request.pageCount = PostBarCommon::PAGE_SIZE;
    sendWatched(request);
}

// What the three numbers mean depends on the action. A reply uses them for post, money and floor,
// while deleting a reminder uses id and type.
Message message(int32_t action, int32_t param1, int32_t param2, int32_t param3, std::string content = {}) {
    Message request(action);
    request.param1 = param1;
    request.param2 = param2;
    request.param3 = param3;
    request.content = std::move(content);
    return request;
}

} // namespace

void getLoginKey() {
    // The stage must be awaitingKey when the answer comes, or onConnectKey ignores it.
    forum().stage = Stage::awaitingKey;
    requestKey(net::PostBarKeyType::CONNECT_KEY, 0);
    PostBarManager::requested();
}

// Neither the stage nor requested is touched, so an exchange does not disturb the visit. Its end
// is told by updateSendMsgResult.
void requestRechKey(int32_t amount) {
    requestKey(net::PostBarKeyType::RECH_KEY, amount);
}

void connect(const net::PostBarKeyReceVo& key) {
    net::PostBarLoginSendVo login;
    login.id = key.id;
    login.vipLevel = key.vipLevel;
    login.keyTime = key.keyTime;
    login.level = key.level;
    login.accName = key.accName;
    login.name = key.name;
    login.key = key.postBarKey;
    nameServer(login);

    forum().stage = Stage::connecting;
    // The former socket is dropped before its pointer is replaced, so two forum connections do not
    // stand side by side.
    CommonNet::drop(CommonNet::POSTBAR_SOCKET);
    const auto socket = platform::make<net::PostBarSocket>(login);
    CommonNet::POSTBAR_SOCKET = socket;
    socket->connect(GameConfig::postBarIp, uint32_t(GameConfig::postBarPort));
}

void disconnect() {
    // The connection must be checked before the drop below, or the hint would not appear.
    if (isConnected()) widgets::hint("帖吧注销登录");
    // This puts the stage back to rules, so a login key that arrives later no longer opens a
    // connection.
    forum().clearData();
    CommonNet::drop(CommonNet::POSTBAR_SOCKET);
}

// Both conditions are needed. The socket is connected before the login is answered, and the stage
// can still say loggedIn after the connection is lost.
bool isLoggedIn() {
    return forum().stage == Stage::loggedIn && isConnected();
}

void requestSection() {
    net::SectionSendVo request;
    sendWatched(request);
}

void requestPost(int32_t section, int32_t kind, int32_t page) {
    net::PostSendVo request(net::PostListType::POSTLIST);
    request.sectionId = section;
    request.type = kind;
    requestPage(request, page);
}

// Hot posts are asked for without a page or page size, so those fields keep their defaults.
void requestHotPost() {
    net::PostSendVo request(net::PostListType::DAILYHOTPOSTLIST);
    sendWatched(request);
}

void requestMyPost(int32_t page) {
    net::PostSendVo request(net::PostListType::MYPOSTLIST);
    requestPage(request, page);
}

void requestReplyByPage(int32_t post, int32_t page) {
    net::PostbarReplySendVo request(net::PostbarReplySendVo::REPLY_PAGE);
    request.param1 = post;
    requestPage(request, page);
}

void requestReplyByFloor(int32_t post, int32_t floor) {
    net::PostbarReplySendVo request(net::PostbarReplySendVo::REPLY_FLOOR);
    request.param1 = post;
    request.param2 = floor;
    // The page is left at 0 because the floor in param2 says which part of the thread is wanted.
    requestPage(request, 0);
}

void requestTips(int32_t page) {
    net::PostbarTipsSendVo request(net::PostbarTipsType::PRIVATETIPS);
    requestPage(request, page);
}

void requestNotice(int32_t page) {
    net::PostbarTipsSendVo request(net::PostbarTipsType::SYSTEMTIPS);
    requestPage(request, page);
}

// Texts skip sendWatched: the composing page learns the result from updateSendMsgResult.
void sendPost(int32_t section, int32_t money, const std::string& title, const std::string& content) {
    Message request = message(Message::SENDPOST, section, money, 0, content);
    request.title = title;
    sendToForum(request);
}

void sendReply(int32_t post, int32_t money, int32_t floor, const std::string& content) {
    Message request = message(Message::SENDREPLY, post, money, floor, content);
    sendToForum(request);
}

void sendPrivate(int32_t player, const std::string& content) {
    Message request = message(Message::SENDPRIVATE, player, 0, 0, content);
    sendToForum(request);
}

void deleteReply(int32_t post, int32_t floor) {
    // The floor goes out in param3, but the answer brings it back in param2, with the section in
    // param3, as onFloorDeleted reads it.
    Message request = message(Message::DELETEREPLY, post, 0, floor);
    sendWatched(request);
}

void reportReply(int32_t post, int32_t floor) {
    Message request = message(Message::REPORTREPLY, post, 0, floor);
    sendWatched(request);
}

void deleteTips(int32_t id, int32_t type) {
    // The type matters for the answer too: onTipsDeleted reads it from param2 to choose which list
    // to load again.
    Message request = message(Message::DELETETIPS, id, type, 0);
    sendWatched(request);
}

// Sending does not take the key out of unredeemed, so one dropped here for want of a login is
// still kept.
void rech(const PostBarCommon::RechKey& key) {
    net::PostbarRechSendVo request;
    request.money = key.money;
    request.keyTime = key.keyTime;
    request.key = key.key;
    sendToForum(request);
}

} // namespace modules::postBar::PostBarNetAction

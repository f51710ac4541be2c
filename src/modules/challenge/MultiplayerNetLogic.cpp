/*
 * Sends the room requests and keeps the store in step with them. Creating, joining and fast
 * joining go through enterRoom(), which prepares the store for the room to come, while quitRoom()
 * clears the current room and remembers which one was left. The list of rooms comes back through a
 * command that fills the store and raises an event for the views. callPlayers() reads the same
 * store to write its invitation.
 */
#include "modules/challenge/MultiplayerNetLogic.h"

#include "config/StaticRecords.h"
#include "config/events/MultipPlayerEvent.h"
#include "framework/Application.h"
#include "net/messages/ChatMessages.h"
#include "stores/ChatLink.h"
#include "stores/MultiplayerPools.h"
#include "widgets/View.h"

namespace modules::challenge::MultiplayerNetLogic {

using Action = net::MultiplayerActionType;
using std::to_string;
using stores::CustomPools;

namespace {

void request(int32_t action, std::vector<uint32_t> params = {}) {
    net::send(net::MultiplayerSendVo(action, std::move(params)));
}

// Whoever is in a room is refused, and stays in its dungeon.
void enterRoom(int32_t action, std::vector<uint32_t> params) {
    request(action, std::move(params));
    stores::MultiplayerPools& pools = CustomPools::multiplayerPools();
    pools.quitRoomId = 0; // he may return to it
    // A roomInfoId of 0 means that the hero is in no room. The selected dungeon is noted at once,
    // without waiting for an answer, so a later change of selection does not alter it.
    if (pools.roomInfoId == 0) pools.roomDungeonId = pools.currentId;
}

void roomListCommand(const net::MultipPlayerRoomListReceiveVo& page) {
    // Stored before the event is raised, because the event carries no data and its receivers read
    // the store.
    CustomPools::multiplayerPools().setRoomPage(page);
    net::raise(UiEvent::MULTIP_PLAYER_ROOM_LIST_SHOW);
}

} // namespace

void getRoomList(const config::FbStaticVo& dungeon, uint32_t page, uint32_t pageSize) {
    request(Action::GET_ROOM_LIST, {uint32_t(dungeon.type), uint32_t(dungeon.sort), page, pageSize});
}

void createRoom(const config::FbStaticVo& dungeon) {
    enterRoom(Action::CREATE_ROOM, {uint32_t(dungeon.type), uint32_t(dungeon.sort)});
}

void fastJoinRoom(const config::FbStaticVo& dungeon) {
    enterRoom(Action::FAST_JOIN_ROOM, {uint32_t(dungeon.type), uint32_t(dungeon.sort)});
}

void joinRoom(uint32_t roomId) {
    enterRoom(Action::JOIN_ROOM, {roomId});
}

void quitRoom() {
    using Room = stores::MultiplayerPools;
    // These are static members, the same ones that enterRoom() reaches through the pools object.
    // Leaving room 42 sets quitRoomId to 42 and roomInfoId to 0. A second call would overwrite the
    // 42 with 0.
    Room::quitRoomId = std::exchange(Room::roomInfoId, 0);
    request(Action::QUIT_ROOM);
}

void removePlayer(uint32_t playerId) {
    request(Action::REMOVE_PLAYER, {playerId});
}

void ready() {
    request(Action::READY);
}

void cancelReady() {
    request(Action::CANCEL_READY);
}

void start() {
    request(Action::START);
}

void callPlayers() {
    const stores::MultiplayerPools& pools = CustomPools::multiplayerPools();
    const config::FbStaticVo* const dungeon = pools.getCurrentVo();
    // The text below needs all three: the room number, the dungeon's name and the hero as sender.
    if (pools.roomInfoId == 0 || !dungeon || !stores::hero()) return hint("房间异常,请退出房间");
    // Signed, so that a room with more players than its maximum gives a negative number and counts
    // as full instead of wrapping to a huge one.
    const int64_t missing = int64_t(pools.roomMaxPlayerNum) - pools.getPlayerNum();
    if (missing <= 0) return hint("房间已满");

    const std::string room = to_string(pools.roomInfoId);
    // The link joins its type, the room and the dungeon with underscores, so room 12 of dungeon
    // 305 ends in _12_305. Whatever reads the link depends on this order.
    const std::string link = std::string(stores::LinkConstType::MULTIPLAYER_LINK_TYPE) + "_" + room + "_" +
                             to_string(pools.currentId);
    const std::string text = dungeon->name + " " + room + "号房间 " + to_string(pools.roomMaxPlayerNum) +
                             "缺" + to_string(missing) + " 速来" +
                             StringUtils::htmlLink("(点击进入)", colours::red, link);
    const auto content = make<platform::Record>();
    content->members = {{"name", stores::hero()->name},
                        {"id", stores::heroId()},
                        {"des", text},
                        {"realDes", text},
                        {"sprites", platform::List()}};
    net::ChatSendVo line;
    line.channel = net::ChannelType::TXTATR_WORLDSERVER;
    line.content = content;
    net::send(line);
    // The line is also raised locally, so the hero's own client gets it from here as well as
    // sending it.
    net::raise(UiEvent::MSG_CHAT_INFO_SELF, line);
}

void addCommands(framework::Application& application) {
    application.addCommand(config::MultipPlayerEvent::ROOM_LIST_RECEIVE, roomListCommand);
}

} // namespace modules::challenge::MultiplayerNetLogic

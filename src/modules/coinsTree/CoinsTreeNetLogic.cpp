/*
 * Sends the money tree's requests and turns their answers into stored figures and events. The
 * request functions all go through send, which wraps an action number and its parameters in one
 * message type. onAnswer picks the case by the answer's action, writes CoinsTreeData first and
 * raises the event afterwards, because the listeners read the store.
 */
#include "modules/coinsTree/CoinsTreeNetLogic.h"

#include "config/events/CoinsTreeActionEvents.h"
#include "config/events/UiEvent.h"
#include "framework/Application.h"
#include "modules/coinsTree/CoinsTreeData.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"
#include "net/Requests.h"
#include "stores/FriendCustomRoles.h"
#include "stores/Hero.h"
#include "widgets/Ask.h"

namespace modules::coinsTree {

using Action = net::CoinsTreeActionType;
using Events = config::CoinsTreeActionEvents;

namespace CoinsTreeNetLogic {

using net::Protocol;

// The general small action message is reused here; setting the protocol is what marks it as one
// for the tree.
static void send(uint32_t action, std::vector<int32_t> params = {}, std::optional<net::Once> once = {}) {
    net::PlayerSmallActionSendVo request(int32_t(action), std::move(params));
    request.protocol = Protocol::MSG_COINS_TREE;
    net::send(request, once);
}

void getExpLevel(int32_t ownerId) {
    send(Action::GET_EXP_LEVEL, {ownerId});
}

void getSelfInfo() {
    send(Action::GET_SELF_INFO);
}

void getFriendWateringInfo() {
    send(Action::GET_FRIEND_WATERING_INFO);
}

void getRecord(int32_t ownerId, int32_t page, int32_t pageSize) {
    send(Action::GET_GROWTH_HISTORY, {ownerId, page, pageSize});
}

void getCoins(int32_t shakes) {
    // Unlike the other requests here, this one passes net::once; shakes are paid for in ingots.
    send(Action::GET_COINS, {shakes}, net::once);
}

void watering(int32_t ownerId) {
    send(Action::WATERING, {ownerId});
}

void getFruit() {
    send(Action::GET_FRUIT);
}

} // namespace CoinsTreeNetLogic

namespace {

// Watering the hero's own tree changes its experience, so that is asked for again and the friends'
// list is left alone. For a friend the id is added to the watered ones; for ALL_FRIENDS the whole
// friend list takes their place.
void endWatering(int32_t ownerId) {
    if (ownerId == stores::heroId()) return CoinsTreeNetLogic::getExpLevel(ownerId);
    auto& watered = coinsTreeData().friendWatering;
    if (ownerId == CoinsTreeNetLogic::ALL_FRIENDS)
        watered = *stores::CustomPools::friendCustomRoles().allList(stores::FriendTypes::FRIEND);
    else
        watered.push_back(ownerId);
    // This event also gives the friend list its touches back, as updateFriendWatering ends the
    // lock.
    net::raise(Events::UPDATE_FRIEND_WATERING);
}

void onAnswer(const net::PlayerSmallActionReceiveVo& answer) {
    // Result 1 leaves before any parameter is read, so the stored figures stay as they were.
    if (answer.result == 1) {
        net::raise(config::UiEvent::LOCK_FRIEND_WATERING, true); // the friend list takes touches again
        return widgets::hint("操作失败");
    }
    CoinsTreeData& data = coinsTreeData();
    const auto& params = answer.params;
    switch (uint32_t(answer.action)) {
    case Action::GET_EXP_LEVEL_RESULT:
        // Answers about friends' trees come here too. They must not overwrite the hero's figures,
        // so they travel in the event alone.
        if (params[0] == stores::heroId()) {
            data.exp = uint32_t(params[1]);
            data.level = uint32_t(net::asLevel(params[2]));
        }
        return net::raise(Events::UPDATE_EXP_LEVEL, params[0], params[1], net::asLevel(params[2]));
    case Action::GET_SELF_INFO_RESULT:
        data.wateringAmount = uint32_t(params[0]);
        data.getCoinsAmount = uint32_t(params[1]);
        data.fruitLevel = uint32_t(params[2]);
        data.wateringCd = uint32_t(params[3]);
        return net::raise(Events::UPDATE_SELF_INFO);
    case Action::GET_FRIEND_WATERING_INFO_RESULT:
        // The server's list replaces the local one, including ids that endWatering had added.
        data.friendWatering.assign(params.begin(), params.end());
        return net::raise(Events::UPDATE_FRIEND_WATERING);
    case Action::GET_COINS_RESULT:
        return net::raise(Events::UPDATE_GET_COINS);
    case Action::WATERING_RESULT:
        return endWatering(params[0]);
    }
}

} // namespace

void addCommands(framework::Application& application) {
    application.addCommand(Events::RECEIVE_INFO, onAnswer);
}

} // namespace modules::coinsTree

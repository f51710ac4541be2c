/*
 * Sends the card dream's requests, each an action code with its parameters. Nothing is returned:
 * the answers arrive later as commands, which fill the store and raise the signals. A fight, extra
 * challenges and a summoned boss go through sendOnce; the rest are sent without waiting.
 */
#include "modules/cardDream/PokerNetAction.h"

#include "net/Requests.h"
#include "net/messages/PetCardMessages.h"
#include "stores/PokerDreamRoles.h"

namespace modules::cardDream::PokerNetAction {

using Request = net::PetCardSendVo;

// Each request waits for itself alone, and the pages for cards, whose requests have the same id, for none.
static void sendOnce(Request request) {
    constexpr uint32_t reply = net::Protocol::MSG_POKER_BOSS;
    // The reply id alone would not tell these requests apart, so the action is part of the key.
    // While the same action is still waiting, the request is not sent.
    if (net::beginWaitingOrHint({reply, request.action}, net::onceUntil(reply))) net::send(request);
}

void fight(int32_t bossType, int32_t discovererId) {
    sendOnce(Request(Request::REQUEST_POKER_FIGHT, bossType, discovererId));
}

void award(int32_t awardId) {
    net::send(Request(Request::REQUEST_POKER_AWARD, awardId));
}

void getFightList() {
    // Set before sending, so that the first answer empties the old list. Until then the views keep
    // the rows they have.
    stores::CustomPools::pokerDreamRoles().fightsOutdated = true;
    net::send(Request(Request::REQUEST_POKER_FIGHTLIST));
}

void getAwardList() {
    // Without this the new awards would be added to the old ones.
    stores::CustomPools::pokerDreamRoles().awardsOutdated = true;
    net::send(Request(Request::REQUEST_POKER_AWARDLIST));
}

void getBubble() {
    net::send(Request(Request::REQUEST_POKER_BUBBLE));
}

void getActive() {
    net::send(Request(Request::REQUEST_POKER_ACTIVE));
}

void getFightCount() {
    net::send(Request(Request::REQUSET_POKER_FIGHTCOUNT));
}

void addFight(int32_t bossType, const std::vector<int32_t>& helperIds) {
    Request request(Request::REQUEST_POKER_ADDFIGHT, bossType);
    // The number of helpers varies, so their ids travel in the list of parameters.
    request.params.assign(helperIds.begin(), helperIds.end());
    net::send(request);
}

void getFriendList() {
    net::send(Request(Request::REQUEST_POKER_FRIENDLIST));
}

void getUnityList() {
    net::send(Request(Request::REQUEST_POKER_UNITYLIST));
}

void addFightCount(int32_t count) {
    // Held back while one is waiting, so a double tap does not ask for the challenges twice.
    sendOnce(Request(Request::REQUEST_POKER_FIGHTCOUNTADD, count));
}

void giveBoss() {
    sendOnce(Request(Request::REQUEST_GIVEBOSS));
}

void getExplainList() {
    net::send(Request(Request::REQUEST_POKER_EXPLAIN));
}

} // namespace modules::cardDream::PokerNetAction

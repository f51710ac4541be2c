/*
 * Turns card actions into PetCardSendVo messages, made of an action code and a few numbers, and
 * hands them to net::send. Requests marked net::once are held back while another one waits for its
 * answer, and isWaiting lets callers ask about that beforehand. The lists, the rests, the exchange
 * of cards and the lottery info go out without the mark. Nothing is changed locally here.
 */
#include "modules/petCard/PetCardNetAction.h"

#include "net/Requests.h"
#include "net/messages/PetCardMessages.h"

namespace modules::petCard::PetCardNetAction {

using Request = net::PetCardSendVo;

// The list becomes the whole params of the request, in the order given. The result of the send is
// dropped, so a caller that must know whether it can go out has to ask isWaiting first.
static void sendWithList(int32_t action, int32_t cardId, const std::vector<int32_t>& list) {
    Request request(action, cardId);
    request.params.assign(list.begin(), list.end());
    net::send(request, net::once);
}

bool isWaiting() {
    return net::isWaiting({.id = net::Protocol::MSG_PETCARD_OPERATE});
}

void requestLists() {
    for (const int32_t list : {Request::REQUEST_MYCARDS, Request::REQUEST_MAINCARDLIST,
                               Request::REQUEST_OTHERCARDSLIST, Request::REQUEST_TEAM_INDEX})
        net::send(Request(list));
}

void requestChangeTeamIndex(int32_t team) {
    // The bags wait, but not a second switch.
    const auto once = isWaiting() ? std::nullopt : std::optional(net::once);
    // Leaving out the mark is what lets the switch go out while another card request waits; with
    // it, the switch would be held back.
    net::send(Request(Request::REQUEST_CHANGE_TEAMINDEX, team), once);
}

bool requestMainWork(int32_t cardId) {
    return net::send(Request(Request::REQUEST_MAINCARDWORK, cardId), net::once);
}

bool requestViceWork(int32_t cardId, int32_t position) {
    return net::send(Request(Request::REQUEST_OTHERCARDWORK, cardId, position), net::once);
}

void requestMainRest() {
    net::send(Request(Request::REQUEST_MAINCARDREST));
}

void requestViceRest(int32_t position) {
    net::send(Request(Request::REQUEST_OTHERCARDREST, position));
}

// The message names the destination before the source, so from and to swap places here.
void requestChangeCard(int32_t cardId, int32_t from, int32_t to) {
    net::send(Request(Request::REQUEST_CHANGECARD, cardId, to, from));
}

void requestUpLevel(int32_t cardId, const std::vector<int32_t>& materials) {
    sendWithList(Request::REQUEST_UPLEVBYCARD, cardId, materials);
}

void requestUpStarByCard(int32_t cardId, const std::vector<int32_t>& materials) {
    sendWithList(Request::REQUEST_UPSTARBYCARD, cardId, materials);
}

void requestUpStarByItem(int32_t cardId) {
    net::send(Request(Request::REQUEST_UPSTARBYITEM, cardId), net::once);
}

// A draw of ten in tier 2 sends 2 and 1, a single one 2 and 0.
void requestLotteryDraw(int32_t tier, bool ten) {
    net::send(Request(Request::REQUEST_LOTTERY_DRAW, tier, ten ? 1 : 0), net::once);
}

void requestLotteryInfo() {
    net::send(Request(Request::REQUEST_LOTTERY_INFO));
}

void requestSmeltBead(int32_t cardId) {
    net::send(Request(Request::REQUEST_SMELTBEAD, cardId), net::once);
}

void requestEmbedBead(int32_t cardId, int32_t pearlId) {
    net::send(Request(Request::REQUEST_EMBEDBEAD, cardId, pearlId), net::once);
}

void requestTakeOutBeads(int32_t cardId, const std::vector<int32_t>& slotValues) {
    sendWithList(Request::REQUEST_TAKEOUTBEAD, cardId, slotValues);
}

void requestUpLevBead(int32_t pearlId) {
    net::send(Request(Request::REQUEST_BEADUPLEV, pearlId), net::once);
}

} // namespace modules::petCard::PetCardNetAction

/*
 * Builds and sends the requests about a single pet or mount. None returns a result: the answers
 * arrive later as messages of their own.
 */
#include "modules/pet/PetNetLogic.h"

#include "net/Requests.h"
#include "net/messages/ItemMessages.h"
#include "net/messages/SmallActionType.h"

namespace modules::pet::PetNetLogic {

using Action = net::PlayerSmallActionType;

void requestPetDetail(int32_t animalId, int32_t ownerId) {
    net::ItemSendVo request(net::ItemSendVo::ANIMALINFO);
    request.param2 = ownerId;
    request.itemChildSendVos.push_back({.id = animalId});
    net::send(request);
}

// The request is tied to GET_DATA_AFTER_WASH because the result of a wash arrives under that
// action type, not PET_WASH.
void petWash(int32_t petId, int32_t moneyType, int32_t times) {
    net::smallAction(Action::PET_WASH, {petId, moneyType, times},
                     net::onceUntil(net::Protocol::PLAYER_SMALL_ACTION, Action::GET_DATA_AFTER_WASH));
}

void requestCancelCard(int32_t mountId) {
    net::smallAction(Action::MSG_SMALL_ACTION_PETCANCELMRIAGE, {mountId});
}

} // namespace modules::pet::PetNetLogic

/*
 * Puts pet card requests and answers on a Wire, and works out a card's extra stars from its type's
 * row in the static data. Requests and operation answers run through one payload, so a change
 * there moves both formats at once. Card lists have a layout and a protocol code of their own.
 */
#include "net/messages/PetCardMessages.h"

#include "config/Pools.h"
#include "config/events/PetCardEvents.h"
#include "net/MessageTable.h"

#include <algorithm>

namespace net {

using config::PetCardEvents;

void PetCardOperation::payload(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32s(data1, data2, data3, data4, data5);
    w.list<uint32_t>(params, [&](int32_t& param) { w.u32(param); });
}

void PetCardSendVo::layout(Wire& w) {
    payload(w);
}

void PetCardOperateReceVo::layout(Wire& w) {
    payload(w);
}

config::PokerTypeCfgVo* PetCardVo::getStaticInfo() const {
    return config::Pools::staticData().pokerTypeCfg.find(cardType);
}

int32_t PetCardVo::getImmortalLev() const {
    const config::PokerTypeCfgVo* type = getStaticInfo();
    // With a star_limit of 5, 7 stars give 2. 3 stars give -2, which max lifts to 0; the cast
    // keeps that subtraction signed.
    return type ? std::max(0, star - static_cast<int32_t>(type->star_limit)) : 0;
}

void PetCardListReceVo::layout(Wire& w) {
    w.u16(action);
    w.u16(result);
    w.u32(userId);
    w.list<uint32_t>(cards, [&](PetCardVo& card) {
        w.u32s(card.cardId, card.cardType);
        w.u16(card.position);
        w.u16(card.star);
        w.u16(card.level);
        w.u16(card.skillLevel);
        w.u32s(card.exp, card.hp, card.mp, card.att, card.def);
        w.u32s(card.param1, card.param2, card.param3, card.param4, card.param5);
    });
}

void petCardMessages(Tables& t) {
    t.game.request<PetCardSendVo>(Protocol::MSG_PETCARD_OPERATE);
    t.game.answer<PetCardOperateReceVo>(Protocol::MSG_PETCARD_OPERATE, PetCardEvents::MSG_PET_CARD_OPERATE);
    t.game.answer<PetCardListReceVo>(Protocol::MSG_PETCARD, PetCardEvents::MSG_PET_CARD_LIST);
}

} // namespace net

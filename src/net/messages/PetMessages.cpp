/*
 * Reads and writes the pet messages on a Wire and turns their answers into events. The layouts
 * follow the wire order strictly, skipping the bytes that the records have no use for. Some
 * answers are bound straight to an event; for the others a handler in petMessages first completes
 * the record or chooses the event by the action. Listeners therefore get a pet's detail with its
 * levels and derived fields already set.
 */
#include "net/messages/PetMessages.h"

#include "config/events/DetailListEvents.h"
#include "config/events/MriageEventList.h"
#include "config/events/PetEventList.h"
#include "net/MessageTable.h"
#include "net/Ranges.h"

namespace net {

using config::MriageEventList;
using config::PetEventList;
using config::PetVo;

void PetHoroScope::payload(Wire& w) {
    w.i16(action);
    w.i8(errorCode);
    // The count stands apart from its entries, with nine numbers between them, so it is kept until
    // the entries are laid out.
    const auto count = w.count<int8_t>(horoItems);
    w.i32s(param1, param2, param3, param4);
    w.i32s(nEudemonGhostWhite, nEudemonGhostGreen, nEudemonGhostBlue, nEudemonGhostPurple, nEudemonGhostGold);
    w.entries(horoItems, count, [&](config::TempPetHoroItemVo& item) {
        // An id travels as two digits: 23 goes out as 2 and 3, and 2 and 3 come back as 23. When
        // writing, the id ends up unchanged.
        int32_t tens = item.id / 10, units = item.id % 10;
        w.i8(tens);
        w.i8(units);
        item.id = tens * 10 + units;
        w.i16(item.color);
    });
}

void PetHoroScopeReceVo::layout(Wire& w) {
    payload(w);
    // Afterwards an item's index no longer tells where it stood in the message; its id still does.
    std::erase_if(horoItems, [](const auto& item) { return item->color == 0; }); // an empty place
}

void PetEudemonAction::layout(Wire& w) {
    w.skip(4);
    const auto count = w.count<uint32_t>(pets);
    w.skip(4);
    w.entries(pets, count, [&](PetVo& pet) {
        w.u32s(pet.id, pet.type);
        w.skip(28);
    });
}

void PetDetailRece::layout(Wire& w) {
    PetVo& pet = *record;
    w.u32s(pet.action, pet.id, pet.ownerId, pet.type, pet.sortType);
    w.text(pet.name, 16);
    w.skip(4);
    w.u32s(pet.level, pet.exp);
    w.skip(8);
    w.u32s(pet.happy, pet.understand, pet.bone, pet.habit);
    w.skip(8);
    w.u32s(pet.djinni, pet.djBone, pet.djHabit);
    w.u32s(pet.firstr, pet.stradd);
    w.skip(4);
    w.u32s(pet.firint, pet.intadd);
    w.skip(4);
    w.u32s(pet.firsta, pet.staadd);
    w.skip(4);
    w.u32s(pet.firspi, pet.spiadd);
    w.skip(4);
    w.u32s(pet.firagi, pet.agiadd);
    w.skip(4);
    // Always seven entries without a count; the handler in petMessages relies on the last of them.
    w.entries(pet.skill, 7, [&](int32_t& skill) { w.u32(skill); });
    w.u32s(pet.kidnap, pet.trainTime, pet.dwLookface);
    w.skip(36);
    w.u32s(pet.dwScore, pet.dwState);
    w.u32s(pet.dwfirStrChg, pet.dwfirIntChg, pet.dwfirStaChg, pet.dwfirSpiChg, pet.dwfirAgiChg);
    w.u32s(pet.dwStrChg, pet.dwIntChg, pet.dwStaChg, pet.dwSpiChg, pet.dwAgiChg);
    w.u32s(pet.dwStr, pet.dwInt, pet.dwSta);
    w.skip(8);
    w.u32(pet.dwPhyAtt);
    w.skip(4);
    w.u32(pet.dwPhyDef);
    w.skip(4);
    w.u32s(pet.dwhit, pet.dwDoge, pet.dwCrit, pet.dwTough);

    // The main card is told like the others, but for its type.
    const auto card = [&](auto& poker) {
        // Works on the pet itself as well as on a PetPokerVo, since both name these fields alike.
        w.u16(poker.pokerLev);
        w.u16(poker.pokerStar);
        w.u32s(poker.pokerExp, poker.pokerHp, poker.pokerMp, poker.pokerAtk, poker.pokerDef);
    };
    w.u32(pet.pokerId);
    card(pet);
    w.skip(20);
    w.entries(pet.pokers, 8, [&](config::PetPokerVo& poker) {
        w.u32s(poker.pokerId, poker.pokerType);
        card(poker);
    });
}

void PetAttVo::layout(Wire& w) {
    // A map's keys cannot be changed in place, so the pairs pass through a vector and are stored
    // from there.
    std::vector<std::pair<uint32_t, uint32_t>> values(values_.begin(), values_.end());
    w.u32(id);
    w.list<uint32_t>(values, [&](auto& attribute) { w.u32s(attribute.first, attribute.second); });
    // Only the level goes through asLevel. If a key comes twice, the later value stands.
    for (const auto& [key, value] : values) setValue(key, key == level ? uint32_t(asLevel(value)) : value);
}

void MriageReceiveVo::layout(Wire& w) {
    w.u16(action);
    const auto count = w.count<uint16_t>(mriages);
    // The owner must be laid out before the entries, because each of them takes a copy of it.
    w.u32s(ownerId, param1, param2, param3);
    w.entries(mriages, count, [&](MriageVo& mriage) {
        w.u32s(mriage.type, mriage.endTime, mriage.param1, mriage.param2);
        mriage.owenerId = ownerId;
    });
}

void petMessages(Tables& t) {
    t.game.request<PetHoroSendVo>(Protocol::MSG_PET_HORO);
    t.game.answer<PetHoroScopeReceVo>(Protocol::MSG_PET_HORO, PetEventList::MSG_HORO_SCOPE);
    t.game.answer<PetEudemonAction>(Protocol::PET_EUDEMON,
                                    [](PetEudemonAction& vo) { raise(PetEventList::MSG_PET_EDU, vo.pets); });
    t.game.answer<PetDetailRece>(Protocol::MSG_PET_INFO_ALL, [](PetDetailRece& vo) {
        PetVo& pet = *vo.record;
        // All of this precedes the events, whose listeners receive this same record.
        for (int32_t* level : {&pet.level, &pet.understand, &pet.djinni}) *level = asLevel(*level);
        // The seventh skill entry carries the training state, not a skill.
        pet.trainState = pet.skill[6];
        pet.sfLookFace = pet.dwLookface;
        // The layout gives the main card no type; the look stands in for it.
        pet.pokerType = static_cast<uint32_t>(pet.dwLookface);
        // The action decides who hears of the record. With an action outside these four, nothing
        // is raised.
        if (pet.action == PetVo::ACTION_NORMAL || pet.action == PetVo::ACTION_WASH_RES)
            raise(PetEventList::MSG_PET_DETAIL, vo.record);
        else if (pet.action == PetVo::ACTION_PET || pet.action == PetVo::ACTION_MOUNT)
            raise(config::DetailListEvents::ANIMAL_DETAILS_COMMAND, vo.record);
    });
    t.game.answer<PetAttVo>(Protocol::MSG_PET_ATT, PetEventList::MSG_PET_ATT);
    t.game.answer<MriageReceiveVo>(Protocol::MSG_MRIAGE, [](MriageReceiveVo& vo) {
        // Info and update share one event and hand over the whole message, so a listener can still
        // tell them apart by `action`. A refresh carries no data.
        if (vo.action == MriageReceiveVo::MRIAGE_INFO || vo.action == MriageReceiveVo::MRIAGE_UPDATE)
            raise(MriageEventList::MSG_MRIAGE_INFO, Ref<MriageReceiveVo>(&vo));
        else if (vo.action == MriageReceiveVo::MRIAGE_REFRESH)
            raise(MriageEventList::MSG_MRIAGE_REFRESH);
    });
}

} // namespace net

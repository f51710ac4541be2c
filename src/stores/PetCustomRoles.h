// The hero's pets by id, the one that is out, and the state of the pet horoscope.
#pragma once

#include "config/ItemRecords.h"
#include "config/StaticRecords.h"
#include "net/messages/PetMessages.h"
#include "stores/CustomPools.h"
#include "stores/RecordList.h"

namespace stores {

using config::PetVo;

// The `dwState` of a pet or mount.
struct AnimalState {
    static constexpr int32_t RESTING = 1, OUT = 2;
};

struct PetCustomRoles : RecordList<PetVo> {
    Ref<PetVo> curPet; // the pet that is out; it stays set when that pet is removed

    int32_t horoScopeScore = 0, activeIndex = 0;
    RecordList<config::ItemVo> horoItems;                // souls, one entry for each colour
    RecordList<config::TempPetHoroItemVo> tempHoroItems; // drawn and not picked up yet

    RecordList<net::MriageVo, &net::MriageVo::type> hasCards; // appearance cards that the hero owns
    RecordList<config::ItemStaticVo> changeCards;             // items that change a pet's look

    PetVo* getPetVoById(int32_t id) const { return get(id); }
    int32_t getMaxScore() const; // -1 without a pet
    int32_t getHoroNumByType(int32_t type) const;
};

} // namespace stores

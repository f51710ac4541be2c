/*
 * Keeps one row per partner by taking whichever player of a bond is not the hero as its id and
 * writing a newer bond over that row.
 */
#include "stores/MentorPools.h"

#include "stores/Hero.h"
#include "stores/Store.h"

namespace stores {

MentorPools& CustomPools::mentorPools() {
    return theStore<MentorPools>();
}

int32_t partnerOf(const net::MentorShipVo& ship) {
    return ship.studentId == heroId() ? ship.teacherId : ship.studentId;
}

void MentorPools::addShip(Ref<net::MentorShipVo> ship) {
    const int32_t position = ships.positionOf(partnerOf(*ship));
    ships.put(position, std::move(ship));
}

} // namespace stores

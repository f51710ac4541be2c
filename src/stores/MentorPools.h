// Mentorship: the hero's masters and disciples, the requests, the two public registers, and his counters.
#pragma once

#include "net/messages/BondMessages.h"
#include "stores/CustomPools.h"
#include "stores/PagedList.h"

namespace stores {

// The other player of a bond or a request, under whose id it is listed.
int32_t partnerOf(const net::MentorShipVo& ship);

struct MentorPools {
    PagedList<net::MentorShipVo, partnerOf> ships;   // the bonds; each reply brings all of them
    PagedList<net::MentorShipVo, partnerOf> invites; // applications and invitations
    PagedList<net::MentorListVo> teachers, students; // who looks for a disciple, and who for a master
    void addShip(Ref<net::MentorShipVo> ship);       // replaces the bond with that partner, or appends

    int32_t inviteCount = 0;                                // the number on the badge
    int32_t beMasterCount = 0;                              // disciples who have graduated
    int32_t maxFbCount = 0;                                 // daily entries into the mentorship dungeon
    int32_t hasRegisterMaster = 0, hasRegisterDisciple = 0; // above 0 while the hero is in that register
    int32_t curMentorScore = 0, maxMentorScore = 0;         // mentor points, a currency
    int32_t curBottleExp = 0, maxBottleExp = 0;             // the experience bottle
    int32_t curDayReportCount = 0;                          // reports to his master today
    std::vector<int32_t> curDayGiveExps;                    // today's gifts of experience
};

} // namespace stores

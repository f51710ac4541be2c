// Two contests between players: the battlefield's score rankings and the martial tournament.
#pragma once

#include "net/messages/ContestMessages.h"
#include "stores/CustomPools.h"
#include "stores/PagedList.h"
#include "stores/RecordList.h"

namespace stores {

// The latest ranking of the battlefield for each kind: the red side, the blue side, or both.
class WarRoles : public RecordList<net::WarRankReceiveVo, &net::WarRankReceiveVo::param1> {
public:
    uint32_t redLen = 0, blueLen = 0;                       // players on each side
    uint32_t curType = net::WarRankReceiveVo::RANKTYPE_RED; // the kind that the score page shows

    std::vector<int32_t> getRankIds(int32_t kind) const;
    net::WarRankVo* getRankVo(int32_t kind, int32_t id) const;
};

// The two players of a pairing in the tournament.
struct WarfareGroup : platform::Object {
    int32_t id = 0;                             // their `warId`
    Ref<net::WarfarePlayerVo> player1, player2; // the second may be null
};

class WarfarePools {
public:
    Ref<net::WarfareInfoReceVo> warfareInfoReceVo;                        // the schedule
    PagedList<net::WarfarePlayerVo, &net::WarfarePlayerVo::userId> ranks; // last week's ranking
    PagedList<WarfareGroup> groups;                                       // the current pairings
    // Files a player in his pairing, which takes this position. Both players are given the same position.
    void addGroup(int64_t position, Ref<net::WarfarePlayerVo> player);

    // The hero's own values. They survive a logout.
    inline static int32_t myPoint = 0, myRank = 0, roundCount = 0;
    inline static int32_t voteStatus = 0; // 1 while he may vote
    inline static std::string myVoteName;
};

} // namespace stores
